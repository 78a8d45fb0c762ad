namespace Wendlow.Server;

/// Puts the parts of the world together and gives each its address.
static class Routes
{
    public static void Map(WebApplication app, Settings settings, Documents documents, GameContent content, Media media, TimeProvider clock, Action<string> log)
    {
        var accounts = new Accounts(documents, clock);
        var players = new PlayerWire(settings, documents, clock, log);
        players.Add(new PlayerApi(documents, accounts, clock).Endpoints);
        players.Add(new RecoveryApi(documents, accounts).Endpoints);
        players.Add(new SignInApi(documents, accounts).Endpoints);
        players.Add(new QueryApi(documents, accounts, clock).Endpoints);
        players.Add(new RaidApi(documents, accounts, clock).Endpoints);
        app.Map($"/{Connection.PlayerDataPath}/{{**endpoint}}", players.Answer);

        var forms = new ContentWire(settings, log);
        app.Map("/go/{endpoint}", forms.Plain(new(
        [
            .. new ContentApi(content, media, settings).Endpoints,
            .. new QuestionApi(content, media, documents, clock).Endpoints,
            .. new JobApi(content, media).Endpoints,
            .. new SpecialsApi(content, media, clock).Endpoints,
            .. new PresentApi(content, documents, clock).Endpoints,
        ])));
        app.Map("/push/{endpoint}", forms.Push(SideApi.Push));
        app.Map("/newsletter/{endpoint}", forms.Encrypted(SideApi.Newsletter));
        app.Map("/analytics/{endpoint}", new AnalyticsApi(settings, documents, clock, log).Answer);
        app.MapGet($"/{Media.Path}/{{mark}}/{{**file}}", media.Answer);
        app.MapGet($"/{Connection.IntroFilmPath}", media.AnswerIntroFilm);

        // An error status would keep clients asking for ever: what does not exist is refused like everything else.
        app.Map("/{**endpoint}", forms.Plain([]));
    }
}
