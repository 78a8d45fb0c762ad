namespace Wendlow;

/// Remembers what the player has looked at, so that only what she has not is marked as new.
public static class NewItems
{
    extension(IEconomyItem item)
    {
        public bool IsNew => item.Amount > 0 && !Preferences.Player.Has(Key(item));

        /// What the player does not own yet stays unseen.
        public void SetSeen()
        {
            if (item.Amount > 0)
                Preferences.Player.Set(Key(item), 1);
        }
    }

    static string Key(IEconomyItem item) => item.TypeName + "_seen";
}
