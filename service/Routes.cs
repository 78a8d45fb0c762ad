namespace Wendlow.Server;

/// Puts the parts of the world together and gives each its address.
static class Routes
{
    /// So many forms from one address are answered at once; others wait.
    const int MostForms = 4;

    /// Returns the simulated players, if there are to be any.
    public static LivingWorld? Map(
        WebApplication app, Settings settings, Documents documents, GameContent content, Media media, TimeProvider clock, ServiceLog log,
        Others? others = null, Action<string>? forget = null)
    {
        var accounts = new Accounts(documents, clock);
        var teams = new Teams(documents) { Seats = Teams.SeatsIn(content) };
        var chat = new Chat(documents);
        var gifts = new Gifts(documents, teams, chat);
        var world = others == null ? null : new LivingWorld(documents, content, new(teams, chat, gifts), clock, others, log.Error);
        var teamApi = new TeamApi(documents, accounts, teams, clock);
        var memberApi = new MembershipApi(documents, accounts, teams, clock);
        var chatApi = new ChatApi(documents, accounts, teams, chat, gifts, content, clock);
        var raidApi = new RaidApi(documents, accounts, new(content, documents, clock), clock);
        var players = new PlayerWire(settings, documents, clock, log);
        var playerApi = new PlayerApi(documents, accounts, memberApi, clock);
        var presents = new PresentApi(accounts, content, documents, clock);
        playerApi.Installed += new InvitationApi(settings, documents).Welcome;
        if (world != null)
        {
            players.Calling += () => world.Advance(clock.GetUtcNow());
            playerApi.Saved += world.Meet;
            raidApi.Raided += world.Raids.Suffer;
            presents.Shared += world.Invitations.Invite;
        }
        players.Add(playerApi.Endpoints);
        players.Add(new RecoveryApi(documents, accounts).Endpoints);
        players.Add(new SignInApi(documents, accounts).Endpoints);
        players.Add(new QueryApi(documents, accounts, clock).Endpoints);
        players.Add(raidApi.Endpoints);
        players.Add(teamApi.Endpoints);
        players.Add(chatApi.Endpoints);
        players.Add(presents.Endpoints);
        players.Add(new GiftApi(accounts, gifts, clock).Endpoints);
        players.Add(new ChangeApi(raidApi, teamApi, memberApi, chatApi).Endpoints);
        players.Calling += teamApi.KeepPeriods;
        players.Add(new EventApi(documents, accounts, content, clock, world?.Rivals).Endpoints);
        app.Map($"/{Connection.PlayerDataPath}/{{**endpoint}}", players.Answer);

        var doors = new Doors(MostForms);
        var forms = new ContentWire(settings, doors, log);
        app.Map("/go/{endpoint}", forms.Plain(new(
        [
            .. new ContentApi(content, media, settings).Endpoints,
            .. new QuestionApi(content, media, documents, clock).Endpoints,
            .. new JobApi(content, media).Endpoints,
            .. new SpecialsApi(content, media, new(documents, new(documents), world?.Rivals), clock).Endpoints,
        ])));
        app.Map("/push/{endpoint}", forms.Push(SideApi.Push));
        app.Map("/newsletter/{endpoint}", forms.Encrypted(new NewsletterApi(documents, clock).Endpoints));
        app.Map("/feedback/{endpoint}", forms.Encrypted(new FeedbackApi(documents, clock).Endpoints));
        app.Map("/creators/{endpoint}", forms.Encrypted(new CreatorApi(content, documents, clock).Endpoints));
        app.Map("/sign-in/{endpoint}", forms.Encrypted(SideApi.SignIn));
        app.MapGet($"/{InvitationApi.Path}/{{player}}", InvitationApi.Answer);
        app.MapGet($"/{AboutPages.Path}/{{page}}", AboutPages.Answer);
        app.Map("/analytics/{endpoint}", new AnalyticsApi(settings, documents, doors, clock, log, forget).Answer);
        app.MapGet($"/{Media.Path}/{{mark}}/{{**file}}", media.Answer);
        app.MapGet($"/{Connection.IntroFilmPath}", media.AnswerIntroFilm);

        // An error status would keep clients asking for ever: what does not exist is refused like everything else.
        app.Map("/{**endpoint}", forms.Plain([]));
        return world;
    }
}
