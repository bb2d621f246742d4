export { Sim as default } from "@/screens/top-up/Sim";
