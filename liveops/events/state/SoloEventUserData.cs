namespace LiveOps;

/// An event of her own: its score is kept here and nowhere else.
public sealed class SoloEventUserData(long eventId = 0) : EventUserData(eventId)
{
    public int Score { get; set; }
    public int Rounds { get; set; }

    /// With negative `rounds` only the score changes.
    public void SetFixedScore(int score, int rounds)
    {
        Score = score;
        if (rounds >= 0)
            Rounds = rounds;
    }

    public void UpdateLocalScore(int scoreAddition, int roundAddition)
    {
        Score += scoreAddition;
        Rounds += roundAddition;
    }
}
