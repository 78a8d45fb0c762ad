/*
 * Holds the points for each deed, with defaults that a table from remote config can replace.
 * `Current` asks anew at each read and takes the served table only if `Valid` accepts it; one bad
 * value brings back all the defaults.
 */
namespace Wendlow;

/// What everything that a traveller does is worth in points.
public sealed class ScoreConfig
{
    public int ScorePerLocalStep { get; set; } = 5;
    public int ScorePerOnboardingQuestion { get; set; } = 2;
    public int ScorePerEasyQuestions { get; set; } = 2;
    public int ScorePerMediumQuestions { get; set; } = 3;
    public int ScorePerHardQuestions { get; set; } = 4;
    public int ScorePerWorldQuestions { get; set; } = 8;
    public int ScorePerJobCompleted { get; set; } = 10;
    public int ScorePerLandmarkCompleted { get; set; } = 50;
    public int ScorePerCityKnowledge1 { get; set; } = 15;
    public int ScorePerCityKnowledge2 { get; set; } = 20;
    public int ScorePerCityKnowledge3 { get; set; } = 25;
    public int ScorePerCard { get; set; } = 2;
    public int ScorePerCardPack { get; set; } = 10;
    public int ScorePerSouvenir { get; set; } = 100;

    /// The service's table, if it makes sense as a whole.
    public static ScoreConfig Current => FirebaseManager.GetRemoteConfigValue<ScoreConfig>("ToplistScore") is { Valid: true } served ? served : new();

    /// <summary>
    /// A souvenir must be worth at least 1, the others at least 0: `ScorePerCard` at -1 makes the
    /// minimum -1 and the table is refused, while 0 passes. A new score has to join this array to
    /// be checked.
    /// </summary>
    [JsonIgnore]
    public bool Valid => ScorePerSouvenir > 0 && new[]
    {
        ScorePerLocalStep, ScorePerOnboardingQuestion, ScorePerEasyQuestions, ScorePerMediumQuestions, ScorePerHardQuestions, ScorePerWorldQuestions,
        ScorePerJobCompleted, ScorePerLandmarkCompleted, ScorePerCityKnowledge1, ScorePerCityKnowledge2, ScorePerCityKnowledge3, ScorePerCard, ScorePerCardPack,
    }.Min() >= 0;
}
