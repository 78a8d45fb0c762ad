/*
 * Turns a posted form into a JSON letter and appends it to a capped collection, where the oldest
 * letters give way to new ones.
 */
namespace Wendlow.Server;

/// Keeps what players write to the developer. Nobody else reads it.
sealed class FeedbackApi(Documents documents, TimeProvider clock)
{
    public const string Collection = "feedback";

    const int MostLetters = 1000, LongestLetter = 5000;

    public Dictionary<string, Func<Form, Reply>> Endpoints => new() { ["send-feedback.php"] = Keep };

    Reply Keep(Form form)
    {
        if (form.Text("feedback") == "")
            throw new Refusal(Refused.Unreadable, "the feedback is missing");
        var letter = form.Pick("game", "game_name", "version", "platform", "player");
        letter["feedback"] = Texts.Clean(form.Text("feedback").ReplaceLineEndings(" "), LongestLetter);
        letter["time"] = clock.GetUtcNow().ToUnixTimeSeconds();
        form.Adds(Collection, MostLetters);
        // Append drops ids up to the highest minus the cap: storing letter 1001 deletes letter 1.
        documents.Append(Collection, letter, MostLetters);
        return new(0);
    }
}
