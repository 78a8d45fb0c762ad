namespace Wendlow;

/// Shows any player, and lets the player change her own profile. Call `Init` before each push.
public sealed class ProfilePopupViewController : ManagedViewController<ProfilePopupView>, IDependentViewController<string>
{
    string _playerID = "";
    bool _localUser;

    public ProfilePopupViewController() => ViewLoader = ViewLoader.Template(() => new ProfilePopupView());

    public ProfileStatsDataContainer DataContainer { get; set; } = null!;
    public TeamMembersPopupViewController TeamMembersPopupViewController { get; set; } = null!;
    public SouvenirInfoViewController SouvenirInfoViewController { get; set; } = null!;
    public EditProfilePopupViewController EditProfilePopupViewController { get; set; } = null!;

    /// Fetched at each opening, though nothing reads it so far: the flag follows from the player's code.
    public IReadOnlyList<CountryData> CountriesList { get; private set; } = [];

    public void Init(string playerID)
    {
        _playerID = playerID;
        _localUser = playerID == WendlowUserDataManager.PlayerID;
    }

    public override void InitView(ProfilePopupView view) => view.ShowFirstNumbers();

    public async Task LoadingData()
    {
        var sign = View.LoadingContent;
        sign.Active = true;
        CountriesList = await ServiceCalls.Ask(WendlowManager.DataManager.GetCountriesFiltered) ?? CountriesList;
        if (sign.Alive)
            sign.Active = false;
    }

    public override async Task InternalPush(FlowStack stack, ProfilePopupView view, CancellationToken token)
    {
        if (!IsClosing)
            LoadingData().Forget();
        await RunActions(actions =>
        {
            actions.Add(ActionNames.Close, view.CloseButton.OnClickAsync, Close);
            actions.Add(new FlowAction(view.EditProfileButton.OnClickAsync, Edit));
            foreach (var slot in view.SouvenirItemViews)
                actions.Add(new FlowAction(slot.Button!.OnClickAsync, () => ShowSouvenir(slot.Config!)));
            actions.Add(new FlowAction(view.TeamButton.OnClickAsync, ShowTeam));
        });
    }

    /// A player who cannot be found is not shown.
    protected override async Task Show(CancellationToken token)
    {
        WendlowProfileUserData? user = null;
        await View.AwaitContent(async () => user = await GetRecord(), Close, Token);
        if (user == null)
        {
            View.Active = false;
            Close();
            return;
        }
        View.Init(user, DataContainer, _localUser).Forget();
        await base.Show(token);
    }

    async Task<WendlowProfileUserData?> GetRecord() =>
        _localUser ? WendlowProfileUserData.GetLocalPlayer() : await ServiceCalls.Ask(() => WendlowProfileUserData.GetPlayer(_playerID)).WaitAsync(Token);

    async Task Edit()
    {
        await EditProfilePopupViewController.Push(Stack, Token);
        if (!IsClosing && await GetRecord() is { } user)
            View.Init(user, DataContainer, _localUser).Forget();
    }

    async Task ShowSouvenir(SouvenirItemConfig souvenir)
    {
        await SouvenirInfoViewController.ShowOver(View.CloseButton, Stack, souvenir);
        if (IsClosing || await GetRecord() is not { } user)
            return;
        View.User = user;
        View.RefreshSouvenirs();
    }

    async Task ShowTeam()
    {
        var id = View.User.TeamId!;
        if (await ServiceCalls.Ask(() => WendlowManager.TeamsManager.GetTeam(id)).WaitAsync(Token) is not { } team)
            return;
        TeamMembersPopupViewController.Init(team);
        Stack.Push(TeamMembersPopupViewController).Forget();
        Close();
    }
}
