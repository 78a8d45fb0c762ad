namespace Wendlow;

/// Remembers which cards and souvenirs the player has looked at, so that only the others are marked as new.
public static class NewItems
{
    extension(IEconomyItem item)
    {
        public bool IsNew => item.Amount > 0 && !(item is CollectibleCurrencyItem card ? card.IsCollectibleSeen() : Preferences.Player.Has(SouvenirKey(item)));

        /// What the player does not own yet stays unseen.
        public void SetSeen()
        {
            if (item is CollectibleCurrencyItem card)
                card.SetCollectibleSeen();
            else if (item.Amount > 0)
                Preferences.Player.Set(SouvenirKey(item), 1);
        }
    }

    static string SouvenirKey(IEconomyItem item) => item.TypeName + "Seen";
}
