namespace Wendlow;

/// Things that are put on tiles, such as job tokens. Each is a piece of its own. Only the developer menu puts any there.
public sealed class TileDropItemConfig : ScriptableObjectItemConfig
{
    public override Type ItemTransactorType => typeof(TileDropTransactor);

    public override IEconomyItem Create(int amount) => new TileDropItem(amount, TypeName, -1);
}
