/*
 * Fetches collectable cards, their packs and the cards of a city from the content service, a
 * request for each call with nothing kept in between.
 */
namespace Wendlow;

public sealed partial class WendlowDataManager
{
    public Task<List<CollectablePackBackendData>> GetCollectablePacks() => Require<List<CollectablePackBackendData>>("get_collectable_packs.php", Locale);

    /// <summary>
    /// Without packs the answer is an empty list, and no request is sent.
    /// </summary>
    public async Task<List<CollectableCardBackendData>> GetCollectableCards(IReadOnlyCollection<long> packIds) => packIds.Count == 0 ? []
        : await Require<List<CollectableCardBackendData>>("get_collectable_cards_new.php", Locale, ("pack_ids", string.Join(',', packIds.Select(Number))));

    public Task<CollectableCardBackendData?> GetCollectableCard(long cardId) =>
        Ask<CollectableCardBackendData>("get_collectable_card.php", Locale, Field("collectable_card_id", cardId));

    /// <summary>
    /// The caller chooses the language here, while the other requests for cards use that of Locale.
    /// </summary>
    public Task<List<CityCardBackendData>?> GetCityCards(WendlowLocales locale, int cityId) =>
        Ask<List<CityCardBackendData>>("get_city_cards.php", In(locale), Field("location_id", cityId));

    /// A card of chance, drawn anew each time.
    public Task<CityCardBackendData?> GetCityCard(long cityId) => Ask<CityCardBackendData>("get_city_card.php", Locale, Field("location_id", cityId));
}
