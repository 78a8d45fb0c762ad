/*
 * Lists the local and the cloud record and links the account to the one that is clicked. `Init`
 * supplies the cloud record and the delegates for reading, linking and storing, and has to run
 * before `InitView` builds the rows. A click leads to `Choose`, which asks the service first and
 * then either swaps the data and restarts, or stores the platform id and closes.
 */
namespace Wendlow;

/// The choice between two journeys for any kind of record. It reads and changes the document through what `Init` is given.
/// The game has the `SelectSessionViewController` without type parameters, which also warns before a journey is lost.
public class SelectSessionViewController<TUserData, TView> : ManagedViewController<TView>
    where TUserData : BaseUserData
    where TView : SelectSessionView<TUserData>
{
    TUserData? _cloudData;
    string _platformId = "";
    SocialConnectProviderType _platformType;
    SocialConnectProvider.SetPlatformIdDelegate? _setPlatformId;
    ConnectToAccountDelegate? _connectToAccount;
    SetUserDataDelegate? _setUserData;
    GetUserDataDelegate? _getUserData;

    /// Returns the id of the player whose account it is now, none if refused.
    public delegate Task<string?> ConnectToAccountDelegate(SocialConnectProviderType provider, string val, bool cloud, string? accessToken,
        string? refreshToken);

    public delegate void SetUserDataDelegate(TUserData record);

    public delegate TUserData? GetUserDataDelegate();

    public void Init(BaseUserData cloudData, string platformId, SocialConnectProviderType platformType,
        SocialConnectProvider.SetPlatformIdDelegate? setPlatformId, ConnectToAccountDelegate? connectToAccount, SetUserDataDelegate? setUserData,
        GetUserDataDelegate? getUserData)
    {
        // A record of another type becomes null here. `InitView` then leaves it out, and only the
        // local row remains.
        _cloudData = cloudData as TUserData;
        _platformId = platformId;
        _platformType = platformType;
        _setPlatformId = setPlatformId;
        _connectToAccount = connectToAccount;
        _setUserData = setUserData;
        _getUserData = getUserData;
    }

    public override void InitView(TView view)
    {
        // Local first, cloud second, with nulls dropped. Each row but the last keeps its
        // separator.
        var records = new[] { _getUserData?.Invoke(), _cloudData }.OfType<TUserData>().ToList();
        view.SessionsItemViewPool.SetForEach(records, (record, row) =>
        {
            row.Init(record);
            row.Separator.Active = record != records[^1];
        });
    }

    /// <summary>
    /// A row without a record does nothing when clicked. With the back key off, the list stays
    /// until a choice succeeds.
    /// </summary>
    public override Task InternalPush(FlowStack stack, TView view, CancellationToken token) =>
        RunActions(actions => actions.Add<SelectSessionItemView<TUserData>>(view.SessionsItemViewPool.OnItemClickedAsync,
            row => row.GetItem() is { } record ? Choose(record, stack) : Task.CompletedTask), backEnabled: false);

    async Task Choose(TUserData record, FlowStack stack)
    {
        // The local record is read anew at the click, since the comparison below needs the current
        // player.
        if (_getUserData?.Invoke() is not { } local)
        {
            Log.Error("Local user is null");
            return;
        }
        var (access, refresh) = SocialConnect.TokensFor(_platformType);
        // The player id tells which row was chosen. With local player A and cloud player B, the
        // row of A gives false and keeps the local journey; the row of B gives true and takes the
        // cloud's.
        var cloud = record.PlayerId != local.PlayerId;
        // Without a delegate the link is skipped and the choice goes through. An empty answer is a
        // refusal: nothing is changed and the list stays open for another try.
        if (_connectToAccount != null && string.IsNullOrEmpty(await _connectToAccount(_platformType, _platformId, cloud, access, refresh)))
            return;
        if (cloud)
        {
            _setUserData?.Invoke(record);
            stack.CloseStack(restart: true);
            return;
        }
        _setPlatformId?.Invoke(_platformType, _platformId);
        Close();
    }
}
