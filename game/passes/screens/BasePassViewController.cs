using System.Globalization;

namespace Wendlow;

/// What the screens of both kinds of pass share: the season that they show, the balances over them, and what the statistics hear.
public abstract class BasePassViewController<TView> : ManagedViewController<TView>, IGameEventPopupController, IHUDFilter, ICurrencyHUDFilter
    where TView : Node, IDisplayableView
{
    protected const string RewardReason = "Pass Tier Reward";

    /// Seconds after a claim, in which a double click dies away.
    protected const float ClaimPause = 0.05f;

    DateTime _passStartTime;
    DateTime _passEndTime;

    public IReadOnlyList<ScriptableObjectItemConfig> TopBarCurrencies { get; set; } = [];
    public IReadOnlyList<BaseFragmentViewController> ActiveHUDFragments { get; set; } = [];

    public Economy Economy => Wallet.Economy;

    protected FeatureContentTuple FeatureContentTuple { get; private set; }

    /// The next season begins with nothing, so nothing is claimed or bought after this one.
    protected bool IsSeasonOver => OlvixApi.AssumedBackendTime >= _passEndTime;

    /// Ends when she has seen all that she claimed beside the screen's actions.
    protected Task Claims { get; set; } = Task.CompletedTask;

    public virtual void Init(FeatureContentTuple featureContentTuple)
    {
        var now = OlvixApi.AssumedBackendTime;
        var period = featureContentTuple.Feature as IPeriodConfig;
        FeatureContentTuple = featureContentTuple;
        _passStartTime = period?.StartTime(now) ?? now;
        _passEndTime = period?.EndTime(now) ?? DateTime.MaxValue;
    }

    public IEnumerable<BaseFragmentViewController> GetActiveFragments() => ActiveHUDFragments;

    public IEnumerable<IItemFactory> GetActiveCurrencies() => TopBarCurrencies;

    public int GetLastUnlockedTier() => LastUnlockedTier.Of(FeatureContentTuple.TypeName ?? "");

    public void SetLastUnlockedTier(int tier) => LastUnlockedTier.Set(FeatureContentTuple.TypeName ?? "", tier);

    public Dictionary<string, string?> GetDefaultParameters() => new()
    {
        ["Pass_Id"] = Digits(WendlowUserDataManager.PassId),
        ["Pass_Started_At"] = Digits(_passStartTime.ToUnixTimestamp()),
        ["Pass_Duration"] = Digits(OlvixApi.AssumedBackendTime.ToUnixTimestamp() - _passStartTime.ToUnixTimestamp()),
    };

    protected static string Digits(long number) => number.ToString(CultureInfo.InvariantCulture);

    protected void Report(string eventName, params ReadOnlySpan<(string Key, string? Value)> more)
    {
        var parameters = GetDefaultParameters();
        foreach (var (key, value) in more)
            parameters[key] = value;
        KolvaneTrackingController.Instance?.LogEvent(eventName, parameters);
    }

    /// The screen also closes with its season, though not while she opens what she has claimed.
    protected void AddCloseActions(ForceableFlowActions actions, Button closeButton)
    {
        actions.Add(ActionNames.Close, closeButton.OnClickAsync, Close);
        actions.Add(NowAndThen.Look(() => IsSeasonOver && Claims.IsCompleted, Close));
    }
}
