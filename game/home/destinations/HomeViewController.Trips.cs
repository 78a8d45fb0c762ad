namespace Wendlow;

/// The way to a star destination, and how the points that she earns there reach her team.
partial class HomeViewController
{
    public StarDestinationEventContent DestinationEventContent { get; set; } = null!;

    /// The city stays hers meanwhile. Without a team, or when the place is closed, nothing changes.
    public async Task OpenStarDestination(SpecialDestinationBackendData data, FlowStack stack, CancellationToken token)
    {
        if (await ServiceCalls.Ask(EventsManager.TeamInfoBridge!.GetTeamId) == null)
        {
            if (WendlowManager.TeamsManager.BelongsToTeam)
            {
                await SayWhyNot(stack, "NoConnection");
                return;
            }
            Log.Info("NOT IN A TEAM");
            await stack.Push(Assets.Destinations.DestinationNoTeamScreen);
            return;
        }
        var record = await WendlowManager.DataManager.GetSpecialDestination(data.Id);
        if (record?.OccurrenceGameEvent is not { } contest)
        {
            await SayWhyNot(stack, record == null ? "NoConnection" : "StarDestinations/NotOpen");
            return;
        }
        await TravelBackFromSD();
        TravelledToStarDestination = true;
        AudioManager.Instance.StopAudioInGroup(AudioConfigList.Music, DestinationMusicFade);
        var loading = LoadingViewLoaderSD.GetView<LoadingView>()!;
        await loading.Show(default);
        try
        {
            await LayOutDestination(record, contest, token);
        }
        catch when (!IsClosing)
        {
            // The city has left the table already.
            await TravelBackFromSD();
            await SayWhyNot(stack, "NoConnection");
            throw;
        }
        await loading.Hide(default);
    }

    /// False when the service refuses the points; without its answer this fails. Either way they go with the next.
    public Task<bool> AddScoreToCurrentStarDestination(int score) => AddScoreToStarDestination(_currentStarDestinationConfig!.Data, score);

    public async Task<bool> AddScoreToStarDestination(SpecialDestinationBackendData destination, int score)
    {
        var taken = destination.OccurrenceGameEvent is { } contest && await EventsManager.IncreaseScore(contest, score, roundAmount: 0);
        await ServiceCalls.Ask(DestinationEventContent.UpdateScore);
        return taken;
    }

    /// One point at the first far place of the list.
    public async Task AddPointToAntarctica()
    {
        if (await WendlowManager.DataManager.GetSpecialDestinations() is not [var first, ..])
            return;
        Log.Info($"{first.SpecialDestinationOccurrenceId}");
        await AddScoreToStarDestination(first, 1);
    }

    public Task UpdateStarDestinationScoreVisually() => StarDestinationFragment.UpdateScores();

    async Task LayOutDestination(SpecialDestinationBackendData record, TeamGameEvent contest, CancellationToken token)
    {
        var team = WendlowManager.TeamsManager.MyTeam!;
        ClearTable(_currentCityConfig);
        DisableTabSwipeChange = true;
        await Board.EnterStarDestination();
        var destination = new SpecialDestinationConfig();
        destination.Init(record, CityImageCache, SouvenirVisualConfigs);
        HomeViewTabViewController.HideUI().Forget();

        Log.Info($"Joining event: {contest.Id} in group {record.CustomGroupId}");
        await EventsManager.JoinEvent(contest, record.CustomGroupId, eventSubId: 0);
        WendlowUserDataManager.SetJoinedStarDestinationEvent(new() { OccurrenceID = record.SpecialDestinationOccurrenceId, EventID = record.Id });

        _currentStarDestinationConfig = destination;
        await destination.LoadContent(CityImageCache, CityAudioCache, token);
        View.InStarDestination = true;
        View.RefreshUI();
        View.StarDestinationModeStateSwitcher.SetState(true);
        await StarDestinationFragment.Init(destination, this, team, contest, CityImageCache);
        HUDHost.SetActiveFragments(GetActiveFragments());
        await DressTable(destination);
        // By its name the souvenir would lead to the album's copy, whose picture is not loaded.
        Board.BoardGame.DestinationItemOnStand.Init(destination.SouvenirItemConfigs.FirstOrDefault()?.Visuals.Icon);
        Board.StartCityAudio(destination);
    }

    async Task DressTable(CityConfig place)
    {
        if (await place.SurroundingsViewLoader.GetViewAsync<SurroundingsView>(default) is { } table)
            await table.Init(place, CityImageCache);
    }

    Task SayWhyNot(FlowStack stack, string term)
    {
        var notice = Assets.Destinations.StarDestinationNotice;
        notice.Init(Terms.Get("StarDestinations/Title"), Terms.Get(term), Terms.Get("StarDestinations/Understood"), showCancelButton: false);
        return stack.Push(notice);
    }

    void AddDestinationDevActions(FlowStack stack, FlowActions actions, CancellationToken token)
    {
        if (TravelledToStarDestination)
            return;
        actions.AddDevButton("Special destination", Visit);
        if (!WendlowManager.TeamsManager.InTeam)
            actions.AddDevButton("Special destination\n(founds a team)", async () =>
            {
                await WendlowManager.TeamsManager.CreateTeam(new() { Name = $"Scouts {Game.Chance.Int(10_000)}", Description = "We go first." });
                await Visit();
            });

        async Task Visit()
        {
            var places = await WendlowManager.DataManager.GetSpecialDestinations() ?? [];
            await OpenStarDestination(places.Find(place => place.OccurrenceGameEvent != null) ?? new(), stack, token);
        }
    }
}
