export { ContactUsPage as default } from "@/screens/contact-us/ContactUsPage";
