/*
 * Holds how much a right answer adds at each difficulty, served by remote config as one whole
 * record, or 250, 300 and 400 when none is served.
 */
namespace Wendlow;

/// What a right answer teaches about a city.
public sealed record KnowledgeTierIncrease(int Easy, int Medium, int Hard)
{
    public static KnowledgeTierIncrease Current
    {
        get
        {
            if (FirebaseManager.GetRemoteConfigRecord<KnowledgeTierIncrease>(nameof(KnowledgeTierIncrease)) is { } served)
                return served;
            Log.Warning("KnowledgeTierIncrease is null, using default values...");
            return new(250, 300, 400);
        }
    }

    /// <summary>
    /// A difficulty without a case of its own counts as easy.
    /// </summary>
    public int For(WendlowCityQuestionDifficulty difficulty) => difficulty switch
    {
        WendlowCityQuestionDifficulty.Medium => Medium,
        WendlowCityQuestionDifficulty.Hard => Hard,
        _ => Easy,
    };
}
