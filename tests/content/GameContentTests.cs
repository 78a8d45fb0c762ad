/*
 * Checks the JSON content that ships and the messages that GameContent.Load gives when a file
 * holds a mistake. The constructor copies the shipped files into a temporary folder, Swap or
 * Translate changes one of them there, and Load then reads the folder. The change has to come
 * before Load. xUnit makes a new instance for each test case, so no case sees the changes of
 * another, and Dispose removes the copy. Mistakes in English files stop Load itself, while those
 * in a translation show when TranslationFor is called.
 */
using Wendlow.Content;

namespace Tests;

/// The files that ship, and what the start-up says when somebody has slipped.
public sealed class GameContentTests : IDisposable
{
    /// <summary>
    /// Field initializers run before the constructor body, so the folder exists when the copying
    /// begins. Its name is unique, which keeps instances that run at the same time apart.
    /// </summary>
    readonly string _folder = Directory.CreateTempSubdirectory("content").FullName;

    public GameContentTests()
    {
        // The files lie in subfolders such as cities and texts/en, and their messages name that
        // relative path. The copy therefore keeps the same tree.
        foreach (var file in Directory.EnumerateFiles(GameContent.Folder, "*.json", SearchOption.AllDirectories))
        {
            var copy = Path.Combine(_folder, Path.GetRelativePath(GameContent.Folder, file));
            // File.Copy does not create folders. For a folder that exists already, this call does
            // nothing.
            Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
            File.Copy(file, copy);
        }
    }

    public void Dispose() => Directory.Delete(_folder, true);

    [Fact]
    public void The_journey_begins_in_Paris()
    {
        var content = GameContent.Shipped;

        Assert.Equal(["Paris", "Rome"], content.Cities.Take(2).Select(it => it.Name));
        Assert.Equal("Seine", content.Cities[0].Easy.Questions[0].Answers[0]);
        // The last three digits are the "no" in the file. The question with "no" 1 in
        // paris-easy.json is 1601001, and 1601002 is the one with "no" 2.
        Assert.Equal(1601001, content.Cities[0].Easy.Questions[0].Id);
        Assert.Equal([1101, 1102], content.Cities[0].Landmarks.Select(it => it.Id));
    }

    [Fact]
    public void A_new_city_is_one_more_file_and_its_name_under_a_look()
    {
        var rome = File.ReadAllText(Path.Combine(_folder, "cities/02-rome.json"));
        // Naples is Rome with four things changed. An id of 2 would be taken by Rome, and a pin on
        // the same spot would be too close to Rome's to be tapped. The order of 999 puts the new
        // city behind the rest, where Cities[^1] finds it below.
        File.WriteAllText(Path.Combine(_folder, "cities/999-naples.json"),
            rome.Replace("\"id\": 2", "\"id\": 999").Replace("\"order\": 2", "\"order\": 999").Replace("\"Rome\"", "\"Naples\"")
                .Replace("0.21, 0, 0.70", "0, 0, -1.2"));
        // The city file alone is not enough: Load refuses a city that no look names, and the fault
        // points at looks.json instead of the new file.
        Assert.Equal("looks.json, line 1, \"cities\": no look names Naples", Assert.Throws<ContentFault>(() => GameContent.Load(_folder)).Message);

        Swap("looks.json", "[\"Rome\"]", "[\"Rome\", \"Naples\"]");
        var content = GameContent.Load(_folder);

        Assert.Equal("Naples", content.Cities[^1].Name);
        // Naples now shares the look that Rome has, so the name of the look is still "rome".
        Assert.Equal("rome", content.LookOf("Naples").Name);
    }

    /// <summary>
    /// A row holds the file, the text to find, its replacement and the whole message expected. The
    /// messages contain line numbers, names and ids of the shipped files, so adding a line above
    /// one of these places means changing the row as well. Two rows differ from the taken value in
    /// case alone: "seine" counts as equal to "Seine", and "bonvoyage" collides as BONVOYAGE. In
    /// the row for destinations.json, a goal of 100 is refused because the range starts at 101.
    /// </summary>
    [Theory]
    [InlineData("levels.json", "\"goal\": 30,", "\"goal\": 30", "levels.json, line 3, [1].goal: has no comma behind it")]
    [InlineData("levels.json", "\"goal\": 30", "\"goal\": 10", "levels.json, line 3, goal 10, \"goal\": should be above 10, the goal before it")]
    [InlineData("levels.json", "ChanceTileUnlock", "ChanceTile", "levels.json, line 3, [1].rewards[0], \"ItemTypeName\": there is no item type ChanceTile")]
    [InlineData("settings/cities.json", "\"Dice\"", "\"Dices\"",
        "settings/cities.json, line 10, CityEconomy.JobCompletionReward.ItemTypeName, \"ItemTypeName\": there is no item type Dices")]
    [InlineData("texts/en/teams.json", "Teams/TeamsUnlockLevel", "Yes", "texts/en/teams.json, line 2, \"Yes\": is taken by texts/en/common.json")]
    [InlineData("settings/teams.json", "teams_max_players", "CashScale", "settings/teams.json, line 2, \"CashScale\": is taken by settings/cities.json")]
    [InlineData("questions/paris-easy.json", "\"no\": 3,", "\"no\": 2,",
        "questions/paris-easy.json, line 4, q \"What does \\\"bonjour\\\" mean?\", \"no\": 1601002 is taken by questions/paris-easy.json, line 3")]
    [InlineData("questions/paris-easy.json", "\"Loire\"", "\"seine\"",
        "questions/paris-easy.json, line 2, q \"Which river flows through Paris?\", \"a\": has two equal answers")]
    [InlineData("questions/paris-easy.json", "\"Loire\", ", "",
        "questions/paris-easy.json, line 2, q \"Which river flows through Paris?\", \"a\": should have 4 entries, not 3")]
    [InlineData("cities/02-rome.json", "\"id\": 2", "\"id\": 1",
        "cities/02-rome.json, line 2, name \"Rome\", \"id\": 1 is taken by cities/01-paris.json, line 2")]
    [InlineData("cities/02-rome.json", "0.21, 0, 0.70", "0.04, 0, 0.80",
        "cities/02-rome.json, line 11, name \"Rome\", \"map\": is too close to Paris: nobody could tap both pins")]
    [InlineData("cities/02-rome.json", "#FF8A5C", "orange",
        "cities/02-rome.json, line 9, name \"Rome\", \"color\": should be a colour such as #FF8A5C, not orange")]
    [InlineData("cities/02-rome.json", "\"airport\"", "\"airprot\"", "cities/02-rome.json, line 1, name \"Rome\", \"airport\": is missing")]
    [InlineData("cities/02-rome.json", "\"order\": 2,", "\"order\": 2, \"mayor\": \"Nero\",",
        "cities/02-rome.json, line 3, name \"Rome\", \"mayor\": is not a field of this record")]
    [InlineData("cities/02-rome.json", "\"The fire is lit!\", ", "",
        "cities/02-rome.json, line 52, name \"Giulia\", \"solutions\": should have 5 entries, not 4")]
    [InlineData("cities/02-rome.json", "\"motor-scooter\"", "\"motor-scoter\"",
        "cities/02-rome.json, line 15, scene, \"icons\": there is no picture motor-scoter")]
    [InlineData("cities/02-rome.json", "art:trevi-fountain", "art:trevi",
        "cities/02-rome.json, line 28, name \"Trevi Fountain\", \"picture\": there is no picture art:trevi")]
    [InlineData("questions/rome-trevi.json", "\"no\": 1,", "\"no\": 1, \"true\": \"yes\",",
        "questions/rome-trevi.json, line 2, q \"Over which shoulder do you throw your coin, if you do it properly?\", \"true\": should be true or false")]
    [InlineData("questions/rome-trevi.json", "\"questions\": [", "\"retired\": [2], \"questions\": [",
        "questions/rome-trevi.json, line 1, \"retired\": 2605002 is taken by questions/rome-trevi.json, line 3")]
    [InlineData("news.json", "2026-11-02", "2.11.2026",
        "news.json, line 2, title \"Welcome aboard\", \"published\": should be a day such as 2026-03-05, not 2.11.2026")]
    [InlineData("codes.json", "POSTCARD", "bonvoyage", "codes.json, line 3, code \"bonvoyage\", \"code\": BONVOYAGE is taken by codes.json, line 2")]
    [InlineData("destinations.json", "\"Goal\": 300", "\"Goal\": 100",
        "destinations.json, line 8, [0].goals[1], \"Goal\": should be a whole number from 101, not 100")]
    public void A_slip_names_its_place(string file, string was, string now, string fault)
    {
        Swap(file, was, now);

        // Throws accepts ContentFault itself and no other exception type, so a slip that surfaces
        // as a plain parsing or lookup error fails the test.
        Assert.Equal(fault, Assert.Throws<ContentFault>(() => GameContent.Load(_folder)).Message);
    }

    /// <summary>
    /// Locale 2 expects the Swedish written in the test; 3 and 0 expect the English for the same
    /// records.
    /// </summary>
    [Theory]
    [InlineData(2, "Vilken flod rinner genom Paris?", "Rhen", "Eiffeltornet", "Frankrike")]
    [InlineData(3, "Which river flows through Paris?", "Loire", "Eiffel Tower", "France")]
    [InlineData(0, "Which river flows through Paris?", "Loire", "Eiffel Tower", "France")]
    public async Task What_is_translated_is_served_in_the_asked_language_and_the_rest_in_English(
        int locale, string question, string wrong, string landmark, string country)
    {
        // A translation finds its record by "no" and holds nothing but words. Translate replaces
        // the whole Swedish file, so after these three calls the files contain just what stands
        // here.
        Translate("questions/paris-easy.json",
            """{ "questions": [{ "no": 1, "q": "Vilken flod rinner genom Paris?", "a": ["Seine", "Rhen", "Rhône", "Marne"] }] }""");
        Translate("cities/01-paris.json", """{ "landmarks": [{ "no": 1, "name": "Eiffeltornet" }] }""");
        Translate("countries.json", """[{ "code": "FR", "name": "Frankrike" }]""");
        await using var world = await Service.World.Start(content: GameContent.Load(_folder));
        using var anna = new Backend.Traveller(world);
        // GetQuestion is handed the locale, but GetBackendLocations takes no argument. The term
        // LocaleID is therefore set to the same number before either is called.
        Terms.Add("", [new("LocaleID", $"{locale}")]);

        anna.Loop.Run(async () =>
        {
            var asked = await anna.Content.GetQuestion((Wendlow.WendlowLocales)locale, 1601001);
            var paris = (await anna.Content.GetBackendLocations())![0];
            Assert.Equal((question, wrong, landmark, country), (asked!.Question, asked.WrongAlternative1, paris.Landmarks![0].Name, paris.CountryName));
            // The Swedish record for this landmark has a name and no intro. The intro must stay
            // English in every row, which shows that the fallback works field by field and not by
            // record.
            Assert.Equal(GameContent.Shipped.Cities[0].Landmarks[0].Intro, paris.Landmarks[0].IntroTexts);
        });
    }

    [Fact]
    public void A_new_translation_outdates_the_lists_that_games_have_kept()
    {
        var media = new Wendlow.Server.Media(Path.Combine(AppContext.BaseDirectory, "art.zip"));
        // Rewrites the Swedish name of Rome, loads everything anew and returns the mark of the
        // result. Media and address are the same in both calls, so a difference between the marks
        // can come from the translated name alone.
        string MarkWith(string name)
        {
            Translate("cities/02-rome.json", $$"""{ "name": "{{name}}" }""");
            return Wendlow.Server.Records.Mark(GameContent.Load(_folder), media, new("http://localhost/"));
        }

        Assert.NotEqual(MarkWith("Roma"), MarkWith("Rom"));
    }

    /// <summary>
    /// The rows cover a number that English lacks, a field that is not for translating, a list of
    /// another length than the English one, and a question without its answers.
    /// </summary>
    [Theory]
    [InlineData("cities/01-paris.json", """{ "landmarks": [{ "no": 9 }] }""", "no 9, \"no\": is not in the English file")]
    [InlineData("cities/01-paris.json", """{ "color": "#000000" }""", "\"color\": is not a field of this record")]
    [InlineData("cities/01-paris.json", """{ "locals": [{ "no": 1, "info": ["Hej"] }] }""", "no 1, \"info\": should have 2 entries, not 1")]
    [InlineData("questions/paris-easy.json", """{ "questions": [{ "no": 1, "q": "Vilken?" }] }""", "q \"Vilken?\", \"a\": is missing")]
    public void A_slip_in_a_translation_names_its_place_when_that_language_is_asked_for(string file, string json, string fault)
    {
        Translate(file, json);

        // Load stands outside Assert.Throws on purpose: it has to succeed although the Swedish
        // file is wrong, so that a slip in one language does not stop a start in another.
        var content = GameContent.Load(_folder);

        Assert.Equal($"translations/sv/{file}, line 1, {fault}", Assert.Throws<ContentFault>(() => content.TranslationFor("sv")).Message);
    }

    /// <summary>
    /// Writes a Swedish file at the same relative path as its English counterpart, replacing one
    /// that is there. It creates the folder first, since WriteAllText would fail without it.
    /// </summary>
    void Translate(string file, string json)
    {
        var path = Path.Combine(_folder, "translations/sv", file);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllText(path, json);
    }

    /// <summary>
    /// Replaces the first occurrence only, compared character by character. In cities/02-rome.json,
    /// swapping "id": 2 for "id": 1 changes the first match and leaves later ones alone. The text
    /// must occur in the file: IndexOf otherwise gives -1 and the slice below throws, so an
    /// outdated row cannot pass unnoticed by changing nothing.
    /// </summary>
    void Swap(string file, string was, string now)
    {
        var path = Path.Combine(_folder, file);
        var text = File.ReadAllText(path);
        var at = text.IndexOf(was, StringComparison.Ordinal);
        File.WriteAllText(path, text[..at] + now + text[(at + was.Length)..]);
    }
}
