namespace Tallymar;

/// So many copies of something to collect.
public class CollectibleCurrencyItem(int amount, string typeName, long id) : CurrencyItem(amount, typeName)
{
    public long Id => id;

    string SeenKey => TypeName + "_seen";

    public bool IsCollectibleSeen() => Amount != 0 && Preferences.Player.Int(SeenKey) == 1;

    /// What the player does not own yet stays unseen.
    public void SetCollectibleSeen()
    {
        if (Amount != 0)
            Preferences.Player.Set(SeenKey, 1);
    }
}
