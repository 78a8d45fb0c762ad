namespace Wendlow;

/// What everything that a traveller does is worth in points.
public sealed class ScoreConfig
{
    public int ScorePerLocalStep { get; set; }
    public int ScorePerOnboardingQuestion { get; set; }
    public int ScorePerEasyQuestions { get; set; }
    public int ScorePerMediumQuestions { get; set; }
    public int ScorePerHardQuestions { get; set; }
    public int ScorePerWorldQuestions { get; set; }
    public int ScorePerJobCompleted { get; set; }
    public int ScorePerLandmarkCompleted { get; set; }
    public int ScorePerCityKnowledge1 { get; set; }
    public int ScorePerCityKnowledge2 { get; set; }
    public int ScorePerCityKnowledge3 { get; set; }
    public int ScorePerCard { get; set; }
    /// For a full set of a city's cards. Opening a pack is not counted.
    public int ScorePerCardPack { get; set; }
    public int ScorePerSouvenir { get; set; }

    /// The service's table, if it makes sense as a whole, or else the usual one.
    public static ScoreConfig Current => FirebaseManager.GetRemoteConfigRecord<ScoreConfig>("ToplistScore", it => it.Valid)!;

    /// Only a souvenir has to be worth something, since its screens always name the points that it brings.
    [JsonIgnore]
    public bool Valid => ScorePerSouvenir > 0 && new[]
    {
        ScorePerLocalStep, ScorePerOnboardingQuestion, ScorePerEasyQuestions, ScorePerMediumQuestions, ScorePerHardQuestions, ScorePerWorldQuestions,
        ScorePerJobCompleted, ScorePerLandmarkCompleted, ScorePerCityKnowledge1, ScorePerCityKnowledge2, ScorePerCityKnowledge3, ScorePerCard, ScorePerCardPack,
    }.Min() >= 0;
}
