namespace Wendlow.Server;

/// The credits, and stand-ins for other pages that the game links to, as long as its settings name no real ones.
static class AboutPages
{
    public const string Path = "about";

    static readonly Dictionary<string, (string Title, string Text)> Pages = new()
    {
        ["community"] = ("The Wendlow community", "This world has no page for its community yet. Until then, travellers meet in the chat of their team."),
        ["store"] = ("Thank you!", "Wendlow is in no store yet, so there is nowhere to leave a rating. If you like it, tell a friend."),
        ["credits"] = ("Thank you for sharing", """
            Wendlow is made with the work of people who share theirs: Fluent Emoji by Microsoft, the flags of HatScripts, the letters of the
            Baloo 2 Project Authors, and outlines of countries by Michael Bostock after Natural Earth. Their licences lie in the game's archive.
            """),
    };

    public static Task Answer(HttpContext http)
    {
        if (http.GetRouteValue("page") is not string name || !Pages.TryGetValue(name, out var page))
        {
            http.Response.StatusCode = StatusCodes.Status404NotFound;
            return Task.CompletedTask;
        }
        http.Response.ContentType = "text/html; charset=utf-8";
        return http.Response.WriteAsync($"""
            <!doctype html>
            <html lang="en">
            <title>{page.Title}</title>
            <body style="font: 1.1rem/1.5 system-ui, sans-serif; max-width: 38rem; margin: 3rem auto; padding: 0 1rem">
            <h1>{page.Title}</h1>
            <p>{page.Text}</p>
            </body>
            </html>
            """);
    }
}
