namespace Tallymar;

/// Where screens find the economy, and what shows how items come and go.
public partial class EconomyManager : MonoPersistentSingleton<EconomyManager>
{
    const string NotInitialized = "EconomyManager not initialized";

    Economy? _economy;
    ItemVisualsHandle? _collectVisualsHandle;
    ItemVisualsHandle? _costVisualsHandle;

    public Economy Economy => _economy ?? throw new InvalidOperationException(NotInitialized);

    public ScriptableObjectItemConfig? MainCurrencyConfig { get; private set; }
    public ScriptableObjectItemConfig? ProgressionCurrencyConfig { get; private set; }

    public IEconomyItem? MainCurrencyEconomyItem => _economy?.GetItem(MainCurrencyConfig);
    public IEconomyItem? ProgressionCurrencyItem => _economy?.GetItem(ProgressionCurrencyConfig);
    public int MainCurrencyAmount => MainCurrencyEconomyItem?.Amount ?? 0;
    public int ProgressionCurrencyAmount => ProgressionCurrencyItem?.Amount ?? 0;

    /// For those who may be asked before there is one.
    public static Economy? Current => IsCreated ? Instance._economy : null;

    /// Asking is no harmless check: a no is logged as an error. Who can do without an economy asks `Current`.
    public bool Initialized
    {
        get
        {
            if (_economy == null)
                Log.Error(NotInitialized);
            return _economy != null;
        }
    }

    /// `collectVisualsHandle` has the views that fly when something comes, `costVisualsHandle` those when it goes.
    public void Init(Economy economy, ScriptableObjectItemConfig mainCurrency, ScriptableObjectItemConfig progressionCurrency,
        ItemVisualsHandle collectVisualsHandle, ItemVisualsHandle costVisualsHandle)
    {
        _economy = economy;
        MainCurrencyConfig = mainCurrency;
        ProgressionCurrencyConfig = progressionCurrency;
        _collectVisualsHandle = collectVisualsHandle;
        _costVisualsHandle = costVisualsHandle;
    }
}
