using System.Collections.Concurrent;

namespace Wendlow.Server;

/// All simulated players. They are asked for so often that they stay in memory; change it inside a transaction.
sealed class Population(Documents documents)
{
    const int Page = 1000;

    readonly Shelf<Person> _shelf = new(documents, Person.Collection);
    ConcurrentDictionary<string, Person>? _persons;

    public IEnumerable<Person> All => Persons.Values;

    ConcurrentDictionary<string, Person> Persons => _persons ??= Load();

    /// None for a real player.
    public Person? Get(string id) => Persons.GetValueOrDefault(id);

    public List<Person> Among(IEnumerable<string> players) => [.. players.Select(Get).OfType<Person>()];

    /// The same order before and after a restart.
    public List<Person> Shuffled(Luck luck)
    {
        var seed = luck.Seed();
        return [.. All.OrderBy(it => new Luck(seed, it.Seed).Seed())];
    }

    public bool HasRealMember(Team team) => team.Players.Exists(it => Get(it) == null);

    public void Add(Person person, JsonObject document)
    {
        Persons[person.Id] = person;
        _shelf.Put(person.Id, person);
        documents.Put(Accounts.Players, person.Id, document);
    }

    public JsonObject Document(Person person) => documents.Get(Accounts.Players, person.Id) ?? [];

    public int FaceOf(string player) => (documents.Get(Accounts.Players, player)?["UserProfileData"] as JsonObject)?.Whole("ProfileAvatarIndex") ?? 0;

    public void Change(Person person, Action<JsonObject> change)
    {
        var document = Document(person);
        change(document);
        documents.Put(Accounts.Players, person.Id, document);
    }

    /// She does something that others see. If it is not her time to play, she has looked in for it.
    public void Act(Person person, long time)
    {
        if (!person.Awake(time))
        {
            person.LookIns.RemoveAll(it => it < time - 3 * Seconds.Day);
            person.LookIns.Add(time);
            _shelf.Put(person.Id, person);
        }
        Change(person, it => Profiles.See(it, time));
    }

    /// What was not stored after all must not be remembered.
    public void Forget() => _persons = null;

    ConcurrentDictionary<string, Person> Load()
    {
        var persons = new ConcurrentDictionary<string, Person>();
        for (var skip = 0; persons.Count == skip; skip += Page)
        {
            var search = new Search(Person.Collection) { Skip = skip, Limit = Page };
            search.SortBy("_id", descending: false);
            foreach (var person in _shelf.Find(search))
                persons[person.Id] = person;
        }
        return persons;
    }
}
