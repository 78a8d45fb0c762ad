namespace Wendlow;

/// A card to collect. Players read its `Name`; by `CardName` the game finds it in older documents.
public sealed class CollectableCardBackendData
{
    [JsonProperty("id")] public long Id { get; set; }
    [JsonProperty("collectable_pack_id")] public long CollectablePackId { get; set; }
    [JsonProperty("card_name")] public string? CardName { get; set; }
    [JsonProperty("card_image_url")] public string? CardImageURL { get; set; }
    [JsonProperty("rarity")] public Rarity Rarity { get; set; }
    [JsonProperty("drop_weight")] public int DropWeight { get; set; }

    /// The share of players who have it.
    [JsonProperty("own_rate"), JsonConverter(typeof(InvariantFloatConverter))] public float OwnRate { get; set; }
    [JsonProperty("name")] public string? Name { get; set; }
    [JsonProperty("description")] public string? Description { get; set; }
}
