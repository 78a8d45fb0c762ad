namespace Wendlow;

/// Something that a tile gives or takes.
public abstract class TileActionConfig
{
    public abstract List<IEconomyItem> GetEffects(Economy economy);
}
