namespace Wendlow;

/// What is special about a level.
public enum ExperienceRewardType
{
    /// Something to spend, and nothing new.
    Reward,
    Event,
    Feature,
    Tile,
}
