using static LiveOps.TeamRequests;

namespace LiveOps;

/// All that a game does with teams. What the service refuses is logged and gives false or none; when it does not answer, the operation fails.
public sealed partial class TeamsManager<TTeamData, TUserData> where TTeamData : BaseTeamData where TUserData : BaseUserData, new()
{
    const string LastSeenKey = "TeamsLastSeenChatMessageId";
    const string NoTeam = "Player is not part of a team";

    static readonly PerRun<Action<TTeamData>?> Deleted = new(() => null);

    UserDataManager<TUserData>? _userDataManager;
    Func<int>? _getLocaleId, _getMaxMembers;
    Func<List<string>?>? _getTeamFindFields, _getUserFindFields;
    Func<string?>? _getTeamId;
    Action<string?>? _setTeamId;
    Func<int, Task<Picture?>>? _getTeamAvatarSprite;
    Func<TeamChatPlayer>? _getTeamChatPlayer;
    Func<BaseUserData, TeamChatPlayer>? _getTeamChatPlayerFromUser;

    (string Team, bool Joined) _announced = ("", false);
    int _refreshesBegun, _newestRefresh;

    /// Raised when she joins, leaves or changes her team, with whether she is a member now. While she waits to be let in she is none.
    public event Action<bool>? OnTeamJoinedStatusChanged;

    /// The team with this id has thrown her out, or declined her while she played.
    public event Action<string>? OnTeamKicked;

    /// Nothing raises it so far.
    public static Action<TTeamData>? OnTeamDeleted
    {
        get => Deleted.Value;
        set => Deleted.Value = value;
    }

    /// As it was last fetched. Whoever changes it hands it to `UpdateTeam`.
    public TTeamData? MyTeam { get; private set; }

    /// The team that she belongs to or waits for, as her document names it.
    public string? TeamId
    {
        get => _getTeamId?.Invoke();
        set => Settle(value, MyTeam?.Id == value ? MyTeam : null);
    }

    public bool InTeam => MyTeam?.Players?.Contains(Me) == true && !PendingRequest;
    public bool PendingRequest => MyTeam?.PendingPlayers?.Contains(Me) == true;

    /// Also while the record of her team has not come, and `InTeam` is still false.
    public bool BelongsToTeam => HasTeamId && !PendingRequest;

    public bool IsAdmin => MyTeam?.IsAdmin(Me) == true;

    public string MyCountry => _userDataManager?.GetCountry().Code is { Length: > 0 } code ? code : "US";
    public int LocaleId => _getLocaleId?.Invoke() ?? 0;
    public int MaxMembers => _getMaxMembers?.Invoke() ?? 0;
    public List<string> FindFields => _getTeamFindFields?.Invoke() ?? [];
    public List<string> UserFindFields => _getUserFindFields?.Invoke() ?? [];

    /// The newest message that she has read or written.
    public string? LastSeenChatMessageId
    {
        get => Preferences.Player.Text(LastSeenKey);
        set => Preferences.Player.Set(LastSeenKey, value);
    }

    static string Me => OlvixApi.PlayerID;

    bool HasTeamId => !string.IsNullOrEmpty(TeamId);
    int MyScore => _userDataManager?.GetPlayerScore() ?? 0;

    /// After the player's document is loaded.
    public Task Init(
        UserDataManager<TUserData>? userDataManager,
        Func<int>? getLocaleId,
        Func<int>? getMaxMembers,
        Func<List<string>?>? getTeamFindFields,
        Func<string?>? getTeamId,
        Action<string?>? setTeamId,
        Func<List<string>?>? getUserFindFields,
        Func<int, Task<Picture?>>? getTeamAvatarSprite,
        Func<TeamChatPlayer>? getTeamChatPlayer,
        Func<BaseUserData, TeamChatPlayer>? getTeamChatPlayerFromUser)
    {
        _userDataManager = userDataManager;
        _getLocaleId = getLocaleId;
        _getMaxMembers = getMaxMembers;
        _getTeamFindFields = getTeamFindFields;
        _getTeamId = getTeamId;
        _setTeamId = setTeamId;
        _getUserFindFields = getUserFindFields;
        _getTeamAvatarSprite = getTeamAvatarSprite;
        _getTeamChatPlayer = getTeamChatPlayer;
        _getTeamChatPlayerFromUser = getTeamChatPlayerFromUser;
        return RefreshMyTeam();
    }

    /// Learns what others have done to her team, and to her. `callback` is called when there is no team to fetch.
    public async Task RefreshMyTeam(Action? callback = null)
    {
        if (TeamId is not { Length: > 0 } id)
        {
            callback?.Invoke();
            return;
        }
        var number = ++_refreshesBegun;
        var (answered, team) = await Fetch(id);
        // A refusal does not say that the team is gone, and an answer that has been overtaken says nothing.
        if (!answered || number < _newestRefresh || id != TeamId || _leaving)
            return;
        _newestRefresh = number;
        if (team?.Lists(Me) == true)
        {
            Settle(id, team);
            RefreshPeriods().Forget();
            return;
        }
        if (team != null)
            Guard.CallAll(OnTeamKicked, id);
        Settle(null, null);
        if (team == null)
            callback?.Invoke();
        await LeaveTeamEvents();
    }

    /// A new week or month begins with a score of 0.
    public async Task RefreshPeriods()
    {
        if (MyTeam is { } team && team.RollPeriods(OlvixApi.AssumedBackendTime))
            await UpdateTeam(team);
    }

    public async Task<TTeamData?> GetTeam(string teamId) => (await Fetch(teamId)).Team;

    /// Sends what was changed in the record since it was fetched, and gives the team as the service has it then. None when that is refused.
    public async Task<TTeamData?> UpdateTeam(TTeamData team)
    {
        if (string.IsNullOrEmpty(team.Id))
        {
            Log.Error("Can't update team with null or empty id");
            return team;
        }
        var reply = await Post<TTeamData>(Teams, team.Changes(), team.Id);
        if (!reply.Success)
            return null;
        team.MarkStored();
        return Received(reply.Data);
    }

    /// At the first refresh the events are not connected yet.
    static Task LeaveTeamEvents() =>
        EventsManager.EventsUserData != null && EventsManager.TeamInfoBridge is { } bridge ? bridge.LeftTeam() : Task.CompletedTask;

    static void LogError(string message) => OlvixLogger.LogError(message, customTags: "TeamsManager");

    /// Logs why, and gives the result of what was not done.
    static T? Failed<T>(string message)
    {
        LogError(message);
        return default;
    }

    static bool Failed(string message) => Failed<bool>(message);

    /// For requests that may well be refused: only silence is worth a line in the log.
    static async Task<T> Answered<T>(Task<T> request, string silence)
    {
        try
        {
            return await request;
        }
        catch (Exception e) when (e is not OperationCanceledException)
        {
            LogError(silence);
            throw;
        }
    }

    static TTeamData? Received(TTeamData? team)
    {
        if (team == null)
            return null;
        team.Players ??= [];
        team.PendingPlayers ??= [];
        team.MarkStored();
        return team;
    }

    async Task<(bool Answered, TTeamData? Team)> Fetch(string teamId)
    {
        var reply = await Find<TTeamData>(FindQuery.Build(Teams, new() { ["_id"] = teamId }, projection: FindFields, limit: 1));
        return reply is { Success: true, Data.Items: { } found } ? (true, Received(found.FirstOrDefault())) : (false, null);
    }

    /// The one place where her team changes, so that no change goes untold. `joined` is for a member whose team is not fetched yet.
    void Settle(string? teamId, TTeamData? team, bool joined = false)
    {
        if (teamId != TeamId)
            _setTeamId?.Invoke(teamId);
        MyTeam = team;
        var standing = (Team: TeamId ?? "", Joined: joined || InTeam);
        if (standing == _announced)
            return;
        _announced = standing;
        Guard.CallAll(OnTeamJoinedStatusChanged, standing.Joined);
    }
}
