/*
 * Collects the texts of one language, each with the English record and the English text it stands
 * for. Read goes through the files below the language folder and picks a reader by the path each
 * has there; Find matches an entry to its English record by number or name, and Take and TakeList
 * put the texts into _words. The English content must be loaded by then, as its records are what
 * is searched. The readers return a record only because JsonEntry wants a result; it is not used
 * here.
 */
namespace Wendlow.Content;

/// Reads translations/LANGUAGE/. Its files have the names and the form of the English ones, but hold only texts and what tells the
/// records apart. Any file, record or text may be missing; only a question comes whole or not at all.
sealed class TranslationReader(ContentFolder files, GameContent content, IReadOnlyDictionary<string, City> cityFiles, string language)
{
    readonly Translation _words = new();
    readonly string _folder = $"translations/{language}";

    public Translation Read()
    {
        // The cut leaves the path of the English file: translations/de/items/a.json becomes
        // items/a.json, and the 1 drops the slash.
        foreach (var file in files.Below(_folder))
            Read(file, file[(_folder.Length + 1)..]);
        return _words;
    }

    void Read(string file, string original)
    {
        // City and question files are recognised by the loaded content, the others by their paths
        // alone. In a question file, no is the last three digits of the id: 34 finds 12034.
        if (cityFiles.TryGetValue(original, out var city))
            files.Read(file, it => City(it, city));
        else if (content.Questions.Values.FirstOrDefault(it => original == $"questions/{it.Name}.json") is { } category)
            files.Read(file, it => it.Many("questions", one => Question(one, Find(one, "no", category.Questions, question => question.Id % 1000)), 1));
        else if (original == "cosmetics.json")
            files.Read(file, Cosmetics);
        else
            files.ReadList(file, ListReader(original) ?? throw new ContentFault(file, 1, "", "", $"{original} has no texts to translate"));
    }

    /// <summary>
    /// Gives null for a path it does not know, and the caller then throws before the file is
    /// opened. Chance cards are matched by their whole English text, which the entry repeats in the
    /// field english.
    /// </summary>
    Func<JsonEntry, object>? ListReader(string original) => original switch
    {
        "countries.json" => it => Country(it, Find(it, "code", content.Countries, country => country.Code)),
        "chance.json" => it => Chance(it, Find(it, "english", content.Chance, card => card.Text)),
        "souvenirs.json" => it => Souvenir(it, Find(it, "no", content.SpecialSouvenirs, souvenir => souvenir.Id % 100)),
        "news.json" => it => News(it, Find(it, "id", content.News, news => news.Id)),
        "milestones.json" => it => Milestone(it, Find(it, "id", content.Milestones, milestone => milestone.Id)),
        "destinations.json" => it => Destination(it, Find(it, "name", content.Destinations, destination => destination.Name)),
        _ when original.StartsWith("items/", StringComparison.Ordinal) => it => Item(it, Find(it, "type", content.Items, item => item.Type)),
        _ => null,
    };

    object City(JsonEntry entry, City city)
    {
        Each(entry, "landmarks", city.Landmarks, it => it.Id, Landmark);
        Each(entry, "locals", city.Locals, it => it.Id, Local);
        Each(entry, "jobs", city.Jobs, it => it.Id, (one, job) => Take(one, job, ("name", job.Name)));
        Each(entry, "souvenirs", city.Souvenirs, it => it.Id, Souvenir);
        // The pack is a single object, so it needs no number to be found.
        if (entry.Has("pack"))
            entry.One("pack", it => Pack(it, city.Pack));
        return Take(entry, city, ("name", city.Name));
    }

    object Landmark(JsonEntry entry, Landmark landmark)
    {
        TakeList(entry, landmark, "intro", landmark.Intro);
        return Take(entry, landmark, ("name", landmark.Name));
    }

    object Local(JsonEntry entry, Local local)
    {
        TakeList(entry, local, "info", local.Info);
        TakeList(entry, local, "solutions", local.Solutions);
        return Take(entry, local, ("name", local.Name), ("job", local.Job));
    }

    object Pack(JsonEntry entry, CardPack pack)
    {
        Each(entry, "cards", pack.Cards, it => it.Id, (one, card) => Take(one, card, ("name", card.Name), ("text", card.Text)));
        return Take(entry, pack, ("name", pack.Name));
    }

    object Question(JsonEntry entry, Question question)
    {
        // The text is asked for without Has, so an entry without q is a fault. Answers are read
        // only where True is null and pair up by position, so they must keep the English order.
        // Content.Question is the type; Question alone would mean this method.
        _words.Add(question, question.Text, entry.Text("q", Content.Question.LongestText));
        if (question.True == null)
            foreach (var (english, text) in question.Answers.Zip(Content.Question.ReadAnswers(entry)))
                _words.Add(question, english, text);
        return question;
    }

    object Cosmetics(JsonEntry entry)
    {
        if (entry.Has("avatars"))
            entry.Many("avatars", it => Avatar(it, Find(it, "id", content.Cosmetics.Avatars, avatar => avatar.Id)), 1);
        if (entry.Has("colors"))
            entry.Many("colors", it => Color(it, Find(it, "id", content.Cosmetics.Colors, color => color.Id)), 1);
        return content.Cosmetics;
    }

    object Avatar(JsonEntry entry, Avatar it) => Take(entry, it, ("name", it.Name));

    object Color(JsonEntry entry, AvatarColor it) => Take(entry, it, ("name", it.Name));

    object Item(JsonEntry entry, ItemLook it)
    {
        // Where the English item has no text, the field is not asked for, so JsonEntry refuses a
        // translated one.
        if (it.Text != null)
            Take(entry, it, ("text", it.Text));
        return Take(entry, it, ("one", it.One), ("many", it.Many));
    }

    object Souvenir(JsonEntry entry, Souvenir it) => Take(entry, it, ("name", it.Name), ("text", it.Text));

    object Country(JsonEntry entry, Country it) => Take(entry, it, ("name", it.Name));

    object Chance(JsonEntry entry, ChanceCard it) => Take(entry, it, ("text", it.Text));

    object News(JsonEntry entry, NewsItem it) => Take(entry, it, ("title", it.Title), ("text", it.Text));

    object Milestone(JsonEntry entry, Milestone it) => Take(entry, it, ("title", it.Title), ("text", it.Text));

    /// <summary>
    /// The translated name stands in title, because name already holds the English one that Find
    /// looks for.
    /// </summary>
    object Destination(JsonEntry entry, Destination it) => Take(entry, it, ("title", it.Name), ("text", it.Text), ("announcement", it.Announcement));

    object Take(JsonEntry entry, object record, params (string Field, string English)[] texts)
    {
        foreach (var (field, english) in texts)
            if (entry.Has(field))
                _words.Add(record, english, entry.Text(field));
        return record;
    }

    void TakeList(JsonEntry entry, object record, string field, IReadOnlyList<string> texts)
    {
        if (!entry.Has(field))
            return;
        // The list must be as long as the English one, since lines pair up by position: three
        // English lines and two translated ones are a fault.
        foreach (var (english, text) in texts.Zip(entry.Texts(field, texts.Count, texts.Count)))
            _words.Add(record, english, text);
    }

    /// What belongs to a city ends in its running number.
    static void Each<T>(JsonEntry entry, string field, IReadOnlyList<T> records, Func<T, int> id, Func<JsonEntry, T, object> read) where T : class
    {
        // Ids are made of city, kind and number, so 12503 ends in 3. Other kinds can have the same
        // ending, which is why the search stays within one list.
        if (entry.Has(field))
            entry.Many(field, one => read(one, Find(one, "no", records, it => id(it) % 100)), 1);
    }

    static T Find<T>(JsonEntry entry, string field, IReadOnlyList<T> records, Func<T, long> number) where T : class =>
        entry.Whole(field) is var wanted && records.FirstOrDefault(it => number(it) == wanted) is { } found ? found : throw NoOriginal(entry, field);

    /// <summary>
    /// Compares exactly, so changing even the case of the English text leaves the entry without its
    /// original.
    /// </summary>
    static T Find<T>(JsonEntry entry, string field, IReadOnlyList<T> records, Func<T, string> name) where T : class =>
        entry.Text(field) is var wanted && records.FirstOrDefault(it => name(it) == wanted) is { } found ? found : throw NoOriginal(entry, field);

    static ContentFault NoOriginal(JsonEntry entry, string field) => entry.Fault(field, "is not in the English file");
}
