/*
 * Looks up opponents and puts the city of the current one on the stage. `FindTarget` lets through
 * only players whose city is known here; `SetNewOpponent` then changes `_opponent` and rebuilds
 * the scene. The first city and each later one go through `PutUpCity`, which reads `_opponent`, so
 * that field must be set beforehand.
 */
namespace Wendlow;

partial class AttackOpponentViewController
{
    const int RaidsShown = 100;
    const float BetweenCities = 1;

    CityConfig? OpponentsCity => CityOf(_opponent);
    /// <summary>
    /// The current opponent is left out, so the button for a change appears only when there is
    /// somebody else to go to.
    /// </summary>
    List<string> OtherRaiders => WendlowUserDataManager.GetRevengeUsers().FindAll(id => id != _opponent.Id);

    /// None, and the player is told so, for somebody who cannot be found or is in a city that this game does not know.
    public async Task<WendlowAttackUserData?> FindTarget(string? playerId, FlowStack stack)
    {
        if (await ServiceCalls.Ask(() => WendlowAttackUserData.GetAttackUser(playerId)) is { } target && CityOf(target) != null)
            return target;
        await Tell(stack, "AttackView/OutOfReach");
        return null;
    }

    public async Task CheckRefreshLocalsItems()
    {
        // Pictures that are there already are skipped and the others load one after another. An
        // unknown city has no locals, and nothing is loaded.
        foreach (var local in OpponentsCity?.HelpCityPersonItemConfigs ?? [])
            if (local.Visuals.PersonImage == null)
                await PrepareLocal(local.Visuals, null);
    }

    public async Task PrepareLocal(HelpCityPersonItemVisuals visuals, Action? onLoaded)
    {
        await visuals.LoadSprite(_cityImageCache);
        onLoaded?.Invoke();
    }

    public void SetupAttackAreaView()
    {
        Stage.Init(_cityImageCache);
        // Where the player's economy has no item for a local, one with amount 0 stands in, so each
        // local of the city gets a place.
        Stage.SetupLocals((OpponentsCity?.HelpCityPersonItemConfigs ?? []).Select(local => Wallet.Economy.GetItem(local) ?? local.Create(0)));
    }

    /// Locals whom others have hit already see stars.
    public async Task LoadAttacks()
    {
        // Asks for raids on this opponent in the city she is in now, so hits in another city of
        // hers leave no stars here. At most `RaidsShown` are asked for, and without a reply the
        // locals simply stay unmarked.
        var query = FindQuery.Build(WendlowAttackData.Collection,
            new() { [nameof(WendlowAttackData.PlayerId)] = "$id " + _opponent.Id, [nameof(WendlowAttackData.City)] = _opponent.GetCityId() },
            null, WendlowAttackData.FindFields, RaidsShown);
        foreach (var raid in await ServiceCalls.Ask(() => OlvixApi.Find<WendlowAttackData>(query)) ?? [])
            Stage.SetLocalRaided(true, raid.Local, animated: true, raid.Saved);
    }

    public void SetupAttackAreaUIView()
    {
        // Starting the count again here does no harm to the tries: the first city is up before the
        // first question, and opponents change only after a right answer.
        View.WrongCounter = -1;
        View.SetupOpponentVisuals(_opponent);
        View.OpponentName.Active = View.Title.Active = true;
    }

    public async Task OnChangeOpponentPressed(FlowStack stack, CancellationToken token)
    {
        ChangeOpponentViewController.Init(await ServiceCalls.Ask(() => WendlowManager.TeamsManager.GetPlayers(OtherRaiders)) ?? []);
        // Closing the list, or choosing somebody who cannot be reached, ends here with the present
        // opponent and stage untouched.
        if (await stack.Push(ChangeOpponentViewController) is not { } chosen || await FindTarget(chosen.PlayerId, stack) is not { } target)
            return;
        View.SetGoBackButtonActive(true);
        await SetNewOpponent(target);
    }

    public Task OnGoBackToPreviousOpponent()
    {
        View.SetGoBackButtonActive(false);
        // `_originEnemy` is set in `Init` and not by a change of opponent. After going from A to B
        // to C, one press leads back to A, not to B.
        return SetNewOpponent(_originEnemy!);
    }

    public async Task SetNewOpponent(WendlowAttackUserData user)
    {
        // This comes first because `OtherRaiders` and `PutUpCity` both read `_opponent`; set
        // later, the button and the new stage would still follow the old one.
        _opponent = user;
        View.SetChangeOpponentBtnActive(OtherRaiders.Count > 0);
        Stage.EnableCrosshairs(false);
        await Stage.LocalDisappearAnimation();
        await Game.Seconds(BetweenCities, Token);
        await PutUpCity();
        Stage.EnableCrosshairs(true);
    }

    /// <summary>
    /// Null when the player's path has no step with remote cities or when none of them has this id.
    /// </summary>
    static CityConfig? CityOf(WendlowAttackUserData user) =>
        WendlowManager.Progression.GetStepInPath<RemoteCityConfigList>()?.CityConfigs.FirstOrDefault(city => city.CityId == user.GetCityId());

    Task<bool> Tell(FlowStack stack, string term)
    {
        Notice.Init(Terms.Get("AttackView/Title"), Terms.Get(term), Terms.Get("Okay"), showCancelButton: false);
        return stack.Push(Notice);
    }

    async Task BuildStage()
    {
        await Stage.Show(Token);
        Camera.SetZoomedInAngle(CameraAngle, CameraTurn);
        // Let go, the camera would sink back to the board.
        Camera.FocusOn(Stage, releaseAfterReached: false, focusZoom: true, PvpAttackAreaView.Altitude);
        await PutUpCity();
    }

    async Task PutUpCity()
    {
        // The order matters: pictures before the locals that show them, locals before the raids
        // that mark them, and the entrance last, when all is in place.
        await CheckRefreshLocalsItems();
        SetupAttackAreaView();
        await LoadAttacks();
        SetupAttackAreaUIView();
        await Stage.LocalAppearAnimation();
    }
}
