namespace Wendlow;

/// The cards of a city, as the service has sent them. Without an answer there are none.
public sealed class BackendChanceCardList(IEnumerable<CityCardBackendData>? cards) : IChanceCardList
{
    readonly List<BackendChanceActionCard>? _cards = cards?.Select(card => new BackendChanceActionCard(card)).ToList();

    public IEnumerable<IChanceActionCard>? GetChanceActionCards() => _cards;

    /// The service has sent them in one language only, so `locale` plays no part.
    public IEnumerable<IChanceActionCard>? GetChanceActionCards(int locale) => _cards;
}
