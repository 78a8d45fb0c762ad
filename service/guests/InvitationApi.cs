namespace Wendlow.Server;

/// The way of a real friend, from the link that was shared with her to her first start. Only the start counts: anybody can open a page.
sealed class InvitationApi(Settings settings, Documents documents)
{
    public const string Path = "i";

    /// By machine: those whose guest has come.
    const string Arrivals = "arrivals";

    /// The page behind the link. It is shown without a signature, so it tells nothing about the player, not even whether she exists.
    public static Task Answer(HttpContext http)
    {
        if (http.GetRouteValue("player") is not string player || !Accounts.IsId(player))
        {
            http.Response.StatusCode = StatusCodes.Status404NotFound;
            return Task.CompletedTask;
        }
        http.Response.ContentType = "text/html; charset=utf-8";
        return http.Response.WriteAsync(Page(player));
    }

    /// A game has started for the first time. Call it inside that transaction.
    public void Welcome(string machine)
    {
        if (documents.Get(Arrivals, machine) != null || settings.InviterOf(machine) is not { } inviter)
            return;
        documents.Put(Arrivals, machine, []);
        if (documents.Get(Accounts.Players, inviter) != null)
            PresentApi.AddFriend(documents, inviter);
    }

    static string Page(string player) => $"""
        <!doctype html>
        <html lang="en">
        <meta name="viewport" content="width=device-width, initial-scale=1">
        <title>An invitation to Wendlow</title>
        <body style="font: 1.1rem/1.5 system-ui, sans-serif; max-width: 38rem; margin: 3rem auto; padding: 0 1rem">
        <h1>Come along to Wendlow</h1>
        <p>A friend invites you on a journey round the world, with dice and questions.</p>
        <ol>
        <li>Whoever runs this world makes a file for you, with your name in place of anna:<br>
        <code>dotnet run --project service -- guest anna --invited-by {player}</code></li>
        <li>You start your game with that file:<br>
        <code>dotnet run --project app -- --world anna.world.json</code></li>
        </ol>
        <p>Your first start counts towards your friend's present.</p>
        </body>
        </html>
        """;
}
