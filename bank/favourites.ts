/*
 * Keeps favourite destinations in memory for each owner, along with what is known of the
 * destination's bank. `save` turns a destination into an item, and `add` puts it on top in place
 * of an older one with the same type and value.
 */
import type { FavoriteItem } from "@/screens/favorites/api";
import { randomUUID } from "node:crypto";
import { bankInfoOf, type Destination } from "./directory";

/** The destinations that customers keep, newest first. */
export class Favourites {
  private kept = new Map<string, FavoriteItem[]>();

  of(owner: string): FavoriteItem[] {
    return this.kept.get(owner) ?? [];
  }

  add(owner: string, item: Omit<FavoriteItem, "id">) {
    const others = this.of(owner).filter((one) => one.type !== item.type || one.value !== item.value);
    this.kept.set(owner, [{ ...item, id: randomUUID() }, ...others]);
  }

  save(owner: string, to: Destination, origin: string) {
    // A phone number gets no bank details. For other kinds they are looked up once, with the
    // caller's origin, and stored with the item.
    const bankInfo = to.kind === "phone" ? undefined : bankInfoOf(to.bankName, origin);
    this.add(owner, { type: to.kind, value: to.identifier, description: to.ownerName, bankInfo });
  }

  remove(owner: string, id: string) {
    this.kept.set(
      owner,
      this.of(owner).filter((item) => item.id !== id),
    );
  }
}
