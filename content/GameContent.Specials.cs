/*
 * Reads the lists that stand beside the cities, from souvenirs to destinations. The constructor
 * calls ReadSpecials once, and only after Settings is filled, because the weekly events are built
 * from it. Until then the lists are empty and Quests is null.
 */
namespace Wendlow.Content;

/// What belongs to no city.
partial class GameContent
{
    public IReadOnlyList<SpecialSouvenir> SpecialSouvenirs { get; private set; } = [];
    public IReadOnlyList<Milestone> Milestones { get; private set; } = [];
    public QuestLists Quests { get; private set; } = null!;
    public IReadOnlyList<NewsItem> News { get; private set; } = [];
    public IReadOnlyList<Code> Codes { get; private set; } = [];
    public IReadOnlyList<Creator> Creators { get; private set; } = [];
    public IReadOnlyList<WeeklyEvent> Events { get; private set; } = [];

    /// In the order in which they open.
    public IReadOnlyList<Destination> Destinations { get; private set; } = [];

    void ReadSpecials(ContentFolder files, Known known)
    {
        SpecialSouvenirs = files.ReadList("souvenirs.json", it => new SpecialSouvenir(it));
        // ReadSettings has already checked its item names by now, so a type that is declared only
        // here does not count there.
        known.ItemTypes.UnionWith(SpecialSouvenirs.Select(it => it.ItemTypeName));
        Milestones = files.ReadList("milestones.json", it => new Milestone(it));
        Quests = files.Read("quests.json", it => new QuestLists(it));
        News = files.ReadList("news.json", it => new NewsItem(it));
        Codes = files.ReadList("codes.json", it => new Code(it));
        Creators = files.ReadList("creators.json", it => new Creator(it));
        Events = files.ReadList("events.json", it => new WeeklyEvent(it, Settings));
        Destinations = files.ReadList("destinations.json", it => new Destination(it));
        if (Destinations.Count < Destination.Fewest)
            throw new ContentFault("destinations.json", 1, "", "", $"should have {Destination.Fewest} or more entries, not {Destinations.Count}");
    }
}
