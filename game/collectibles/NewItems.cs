namespace Wendlow;

/// Remembers which cards and souvenirs the player has looked at, so that only the others are marked as new.
public static class NewItems
{
    extension(IEconomyItem item)
    {
        public bool IsNew =>
            item.Amount > 0 && !(item is CollectibleCurrencyItem card ? card.IsCollectibleSeen() : Souvenir(item)?.Seen(Wallet.Economy) != false);

        /// What the player does not own yet stays unseen.
        public void SetSeen()
        {
            if (item is CollectibleCurrencyItem card)
                card.SetCollectibleSeen();
            else
                Souvenir(item)?.SetSeen(Wallet.Economy);
        }
    }

    static SouvenirItemConfig? Souvenir(IEconomyItem item) => item.TypeName.GetItemFactory() as SouvenirItemConfig;
}
