namespace Wendlow;

/// The balances that have a bearing on the document.
partial class WendlowUserDataManager
{
    static Economy Economy => Own.Value.Economy ?? throw NoEconomy();
    static DocumentItems Items => Own.Value.Items ?? throw NoEconomy();

    /// Connects the document with the balances that it follows. Needs no service, and the economy need not have started.
    public static void Init(Economy economy, QuestionDifficultyMapping difficulties, DocumentItems items)
    {
        Own.Value.Economy = economy;
        Own.Value.Difficulties = difficulties;
        Own.Value.Items = items;
        // Heard even while something still flies to its counter: the game may be closed before it lands.
        economy.RegisterItemUpdatedCallback((item, type, _) =>
        {
            if (type == items.LifeBuoy || type == items.NoCapShield)
                UpdateLifeBuoyCount();
            else if (type == items.GoldPass || type == items.DiamondPass || type == items.GoldToDiamondPass)
                PassChanged();
            else if (item != null && Own.Value.ScoreItems.Contains(type.TypeName))
                ScoreItemUpdate(item, type);
        });
    }

    public static int GetLifeBuoyCount() => Economy.AmountOf(Items.LifeBuoy) + Economy.AmountOf(Items.NoCapShield);

    public static void UpdateLifeBuoyCount() => Change(it => it.Lifebuoys = GetLifeBuoyCount());

    static InvalidOperationException NoEconomy() => new("Nobody has connected the player's document with the economy yet.");
}
