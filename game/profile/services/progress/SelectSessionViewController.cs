/*
 * Asks which of two journeys goes on when an account already belongs to another player, and
 * carries out the answer. `Init` must come first, since `InitView` fills both sides from the cloud
 * record stored there and from the current local data. Each choice then runs through `MayLeave`,
 * where a warning is due, and `Link`, which tells the service which side wins. Local data changes
 * only after the service has agreed.
 */
namespace Wendlow;

/// The account leads to another journey than the one on this machine, and she says which one goes on.
public sealed class SelectSessionViewController : ManagedViewController<SelectSessionView>
{
    IReadOnlyList<CityConfig> _cityConfigList = [];
    WendlowUserData _cloudData = new();
    string _platformId = "";
    SocialConnectProviderType _platformType;

    public SelectSessionViewController() => ViewLoader = ViewLoader.Template(() => new SelectSessionView());

    public FlowStackHandle FlowStackHandle { get; set; } = null!;
    public CityConfigBuilder CityConfigBuilder { get; set; } = null!;
    public ConfirmViewController LeaveDialog { get; set; } = null!;

    public void Init(WendlowUserData cloudData, string platformId, SocialConnectProviderType platformType)
    {
        Log.Info($"PlatformId: {SocialConnectProvider.Masked(platformId)} PlatformType: {platformType}");
        _cloudData = cloudData;
        _platformId = platformId;
        _platformType = platformType;
        _cityConfigList = CityConfigBuilder.CityConfigs;
    }

    public override void InitView(SelectSessionView view)
    {
        // A cloud record without a completed board counts as board 0. If no city has the board's
        // id, say 12, the text is "Progress/UnknownCity" formatted with 12, while the local side
        // stays empty in that case.
        var cloudBoard = NewestBoard(_cloudData) ?? 0;
        view.LocalUsername.Text = WendlowUserDataManager.Data.Username ?? "";
        view.CloudUsername.Text = _cloudData.Username ?? "";
        view.CloudCity.Text = CityName(cloudBoard) ?? Terms.Format("Progress/UnknownCity", cloudBoard);
        view.LocalCity.Text = CityName(NewestBoard(WendlowUserDataManager.Data)) ?? "";
        view.CloudCash.Text = CashOf(_cloudData).GetPrettyNumber();
        // The local amount comes from the running economy, not from the record as the cloud amount
        // does.
        view.LocalCash.Text = EconomyManager.Instance.MainCurrencyAmount.GetPrettyNumber();
        view.Trouble.Active = false;
    }

    /// <summary>
    /// The back key is disabled, so the popup is not left by accident without a choice.
    /// `LaterButton` can be pressed only once a failed link has made its column visible.
    /// </summary>
    public override async Task InternalPush(FlowStack stack, SelectSessionView view, CancellationToken token)
    {
        await RunActions(actions =>
        {
            actions.Add(new FlowAction(view.SelectLocal.OnClickAsync, () => KeepLocal(stack)));
            actions.Add(new FlowAction(view.SelectCloud.OnClickAsync, () => TakeCloud(stack)));
            actions.Add(new FlowAction(view.LaterButton.OnClickAsync, Close));
        }, backEnabled: false);
    }

    static bool HasAccount => Enum.GetValues<SocialConnectProviderType>().Any(it => !string.IsNullOrEmpty(WendlowUserDataManager.GetSocialPlatformId(it)));

    /// <summary>
    /// Takes the last entry of the list. A missing journey, an empty list or a null last entry
    /// gives null.
    /// </summary>
    static int? NewestBoard(WendlowUserData player) => player.CurrentJourney?.CompletedBoards is [.., { } newest] ? newest.BoardId : null;

    static int CashOf(WendlowUserData player) => StoredPages.Items(player.Currencies, "currencies", "Items").FirstOrDefault(it => it.TypeName == "Cash").Amount;

    string? CityName(int? board) => _cityConfigList.FirstOrDefault(city => city.CityId == board)?.CityName;

    /// <summary>
    /// The warning concerns the cloud journey, as that is the one given up here. A no skips the
    /// link altogether, and a no or a failed link both leave the popup open with the local document
    /// unchanged. The platform id is written only after the link, because a stored id counts as
    /// being connected.
    /// </summary>
    async Task KeepLocal(FlowStack stack)
    {
        if (!await MayLeave(stack, _cloudData, "Progress/Replace") || !await Link(cloud: false))
            return;
        WendlowUserDataManager.SetSocialPlatformId(_platformType, _platformId);
        Close();
    }

    /// A journey without an account is lost once she leaves it. If she goes back, she can sign it in with another account first.
    /// Saving has ended with the change of the player's key, so the few members of the found record never replace her whole document.
    async Task TakeCloud(FlowStack stack)
    {
        // One stored platform id of whatever kind is enough to skip the warning. Unlike in
        // `KeepLocal`, a no closes the popup.
        if (!HasAccount && !await MayLeave(stack, WendlowUserDataManager.Data, "Progress/Leave"))
        {
            Close();
            return;
        }
        if (!await Link(cloud: true))
            return;
        // The updater is destroyed before the data is swapped, so it is no longer there when the
        // cloud record takes the place of the local one. The restart comes last and then begins
        // with the new data.
        UserDataUpdater.DestroyUpdater();
        WendlowUserDataManager.Data = _cloudData;
        FlowStackHandle.FlowStack?.CloseStack(restart: true);
    }

    Task<bool> MayLeave(FlowStack stack, WendlowUserData player, string texts)
    {
        // `texts` is the beginning of two keys: "Progress/Leave" leads to "Progress/LeaveTitle"
        // and "Progress/LeaveQuestion". The name is a player's own text, so it is escaped before
        // it goes into the question.
        LeaveDialog.Init(Terms.Get(texts + "Title"), Terms.Format(texts + "Question", Label.Escape(player.Username ?? "")),
            Terms.Get("Progress/LeaveNo"), Terms.Get("Progress/LeaveYes"));
        return LeaveDialog.ConfirmRisk(stack);
    }

    /// <summary>
    /// True when the service answers with a player id; null or empty means refused. `linked` starts
    /// as false outside the `try`, so an exception also shows `Trouble` on its way out, and a later
    /// success hides it again. The back key is held until the call has ended.
    /// </summary>
    async Task<bool> Link(bool cloud)
    {
        using var held = Flow.HoldBackKey();
        var (access, refresh) = SocialConnect.TokensFor(_platformType);
        var linked = false;
        try
        {
            linked = !string.IsNullOrEmpty(await WendlowUserDataManager.ConnectToAccount(_platformType, _platformId, cloud, access, refresh));
            return linked;
        }
        finally
        {
            if (!IsClosing)
                View.Trouble.Active = !linked;
        }
    }
}
