/*
 * Keeps each customer's favourite destinations in memory, under the owner's id. Every change
 * stores a new array instead of altering the old one, so a list already handed out by `of` stays
 * as it was.
 */
import type { FavoriteItem } from "@/screens/favorites/api";
import { randomUUID } from "node:crypto";
import type { Destination } from "./directory";

/** The destinations that customers keep, newest first. */
export class Favorites {
  private kept = new Map<string, FavoriteItem[]>();

  of(owner: string): FavoriteItem[] {
    return this.kept.get(owner) ?? [];
  }

  add(owner: string, item: Omit<FavoriteItem, "id">) {
    // Type and value together make a duplicate. Adding one again moves it to the top with a new id
    // and description.
    const others = this.of(owner).filter((one) => one.type !== item.type || one.value !== item.value);
    this.kept.set(owner, [{ ...item, id: randomUUID() }, ...others]);
  }

  /** What a customer has kept for long stands below the rest. */
  addOld(owner: string, items: Omit<FavoriteItem, "id">[]) {
    // Appends as given: unlike `add`, it does not look for duplicates.
    this.kept.set(owner, [...this.of(owner), ...items.map((item) => ({ ...item, id: randomUUID() }))]);
  }

  save(owner: string, { kind, identifier, ownerName }: Destination) {
    this.add(owner, { type: kind, value: identifier, description: ownerName });
  }

  remove(owner: string, id: string) {
    this.kept.set(
      owner,
      this.of(owner).filter((item) => item.id !== id),
    );
  }
}
