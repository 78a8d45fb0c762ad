namespace Wendlow;

/// Something on a city's shop list. The game's souvenirs are made of `SouvenirBackendData` instead.
public sealed class SouvenirConfigData
{
    [JsonProperty("id")] public long Id { get; set; }
    [JsonProperty("name")] public string? Name { get; set; }
    [JsonProperty("image_url")] public string? ImageURL { get; set; }
    [JsonProperty("item_type")] public string? ItemType { get; set; }
    [JsonProperty("item_buy_description")] public string? ItemBuyDescription { get; set; }
    [JsonProperty("item_sell_description")] public string? ItemSellDescription { get; set; }
}
