namespace Wendlow;

/// The player's score of all time lies within the bounds that are in use, or on them.
public sealed class PlayerScoreProgressionCondition : ICondition
{
    public bool UseMinScore { get; init; }
    public int MinScore { get; init; }
    public bool UseMaxScore { get; init; }
    public int MaxScore { get; init; }

    static long Score => WendlowUserDataManager.Data.PlayerScore;

    public bool Evaluate() => new OptionalBounds(UseMinScore, MinScore, UseMaxScore, MaxScore).Contains(Score);
}
