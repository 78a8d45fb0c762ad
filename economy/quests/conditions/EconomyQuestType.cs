namespace Tallymar;

/// How a balance counts for a quest. The numbers are stored.
public enum EconomyQuestType
{
    /// The balance as it is, up and down.
    Have = 1,

    /// The highest balance since the quest began.
    HaveRetained = 2,
    Gain = 3,
    Spend = 4,
}
