namespace Wendlow;

/// A pile of the cards in an answer of the service; without an answer it has none. In play the service sends only the one card that it has drawn.
public sealed class BackendChanceCardList(IEnumerable<CityCardBackendData>? cards) : IChanceCardList
{
    readonly List<BackendChanceActionCard>? _cards = cards?.Select(card => new BackendChanceActionCard(card)).ToList();

    public IEnumerable<IChanceActionCard>? GetChanceActionCards() => _cards;

    /// The service has sent them in one language only, so `locale` plays no part.
    public IEnumerable<IChanceActionCard>? GetChanceActionCards(int locale) => _cards;
}
