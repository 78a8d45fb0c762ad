/*
 * Keeps the supported creator's code and name in the user data, and derives from them the wording
 * and the button's look. The code alone decides whether support is active, so Begin writes both
 * values together and End clears both through it.
 */
namespace Wendlow;

/// Whom the player supports, as her document keeps it.
public static class CreatorSupport
{
    public static bool IsActive => !string.IsNullOrEmpty(WendlowUserDataManager.DiverCreatorCode);

    /// A sentence with the creator's name, which has tags for size and colour.
    public static string Supporting => Naming(WendlowUserDataManager.DiverCreatorName ?? "");

    /// <summary>
    /// Escaping comes before the tags are put around the name; the other way round, the tags would
    /// be escaped with it.
    /// </summary>
    public static string Naming(string creator) =>
        Terms.Get("Creators/CurrentlySupporting").Replace("[CreatorName]", $"<size=120%><color=#64FF2B>{Label.Escape(creator)}</color></size>");

    public static void Begin(string? code, string? name)
    {
        WendlowUserDataManager.DiverCreatorCode = code;
        WendlowUserDataManager.DiverCreatorName = name;
    }

    public static void End() => Begin(null, null);

    public static BoolStateChanger LookOf(PushButton button) => new(
        new SetI2TermStateSwitcher(button.Find<Label>()!, "Creators/Support", "Creators/Stop") { Duration = 0 },
        new SetColorStateSwitcher(() => button.Tone, tone => button.Tone = tone, Hues.Go, Hues.Info) { Duration = 0 });

    public static void Show(this BoolStateChanger look, bool animated, Node runner) => look.Set(IsActive, animated, runner);
}
