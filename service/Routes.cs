namespace Wendlow.Server;

/// Puts the parts of the world together and gives each its address.
sealed class Routes
{
    readonly PlayerWire _players;

    public Routes(Settings settings, Documents documents, TimeProvider clock, Action<string> log)
    {
        var accounts = new Accounts(documents, clock);
        _players = new(settings, documents, clock, log);
        _players.Add(new PlayerApi(documents, accounts, clock).Endpoints);
        _players.Add(new SignInApi(documents, accounts).Endpoints);
        _players.Add(new QueryApi(documents, accounts, clock).Endpoints);
        _players.Add(new RaidApi(documents, accounts, clock).Endpoints);
    }

    public void Map(WebApplication app)
    {
        app.Map($"/{Connection.PlayerDataPath}/{{**endpoint}}", _players.Answer);
    }
}
