namespace Wendlow;

/// A thing for a tile, which may stand for another: a job token for its job.
public sealed class TileDropItem : CurrencyItem, IIdentifiableItem
{
    public TileDropItem()
    {
    }

    public TileDropItem(int amount, string typeName, int id) : base(amount, typeName) => ID = id;

    [JsonProperty("_id")] public int ID { get; private set; } = -1;

    /// The type name of what it stands for.
    [JsonProperty("_connectedItem")] public string? ConnectedItem { get; set; }

    public void SetID(int id) => ID = id;
}
