namespace Wendlow;

public enum ProfileStatsCategory
{
    General,
    Collectables,
    SpecialDestination,
    Misc,
    TrailmoorLeague,
}

/// A statistic with its picture, and the heading under which it stands.
public sealed class ProfileStatsData(ProfileStatsCategory category, Picture sprite, IProfileStats data)
{
    public ProfileStatsCategory Category => category;
    public IProfileStats Data => data;

    public Task<Picture> GetSprite() => Task.FromResult(sprite);
}
