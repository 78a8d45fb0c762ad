namespace Tallymar;

/// Where screens find the economy.
public sealed class EconomyManager : Singleton<EconomyManager>
{
    Economy? _economy;

    public bool Initialized => _economy != null;
    public Economy Economy => _economy ?? throw new InvalidOperationException("EconomyManager not initialized");

    /// What things cost.
    public ScriptableObjectItemConfig? MainCurrencyConfig { get; private set; }

    /// Its amount says how far the player has come.
    public ScriptableObjectItemConfig? ProgressionCurrencyConfig { get; private set; }

    public int MainCurrencyAmount => _economy?.GetItem(MainCurrencyConfig)?.Amount ?? 0;
    public int ProgressionCurrencyAmount => _economy?.GetItem(ProgressionCurrencyConfig)?.Amount ?? 0;

    public void Init(Economy economy, ScriptableObjectItemConfig mainCurrency, ScriptableObjectItemConfig progressionCurrency) =>
        (_economy, MainCurrencyConfig, ProgressionCurrencyConfig) = (economy, mainCurrency, progressionCurrency);
}
