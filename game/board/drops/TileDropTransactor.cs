namespace Wendlow;

/// Keeps the things for tiles. Several that come as one are kept singly, and each still knows what it stands for.
public sealed class TileDropTransactor : IdentifiableUserDataItemTransactor<TileDropItem>
{
    public override void Add(IEconomyItem item)
    {
        if (item is not TileDropItem { ID: <= 0, Amount: >= 2 } several)
        {
            base.Add(item);
            return;
        }
        for (var i = 0; i < several.Amount; i++)
        {
            var single = (TileDropItem)Economy.GetFactory(several.TypeName)!.Create(1);
            single.ConnectedItem = several.ConnectedItem;
            base.Add(single);
        }
    }
}
