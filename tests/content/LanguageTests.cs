/*
 * Compares the texts and translated records of each language with the English ones, and checks how
 * the language of the game is chosen. Records and RecordsOf turn the content into Worded entries,
 * each pairing a record with its English words, and the test asks the translation whether it has
 * them. Marks reduces a text to its placeholders and markup, so that two languages can be compared
 * without regard to their words.
 */
using System.Text.RegularExpressions;
using Wendlow;
using Wendlow.Content;

namespace Tests;

/// A start reads English and the language that the player has chosen, so mistakes in all others show here.
public sealed partial class LanguageTests
{
    static GameContent Content => GameContent.Shipped;

    /// <summary>
    /// The rows come from the content itself, so a newly added language is tested without a change
    /// here.
    /// </summary>
    public static TheoryData<string> OtherLanguages => [.. Content.Languages.Where(it => it != GameContent.English)];

    [Theory]
    [MemberData(nameof(OtherLanguages))]
    public void A_language_has_no_slips_and_is_whole_if_the_settings_offer_it(string language)
    {
        var texts = Content.TextsOf(language);
        var words = Content.TranslationFor(language);
        // Mistakes are gathered and shown together at the end, so one run lists all that a
        // translator has to mend.
        List<string> faults =
        [
            .. texts.Keys.Except(Content.Texts.Keys).Select(key => $"\"{key}\" is no English key"),
            .. from text in texts
               where Content.Texts.TryGetValue(text.Key, out var english) && !Marks(english).SequenceEqual(Marks(text.Value))
               select $"\"{text.Key}\" has other placeholders or markup: {text.Value}",
        ];
        // Gaps count only in languages that the settings offer. Unknown keys and wrong
        // placeholders are faults in the others too.
        if (Content.OfferedLanguages.Contains(language))
        {
            // An English text that is empty needs no translation. A missing key and an empty
            // translation are treated alike.
            faults.AddRange(Content.Texts.Where(it => it.Value != "" && texts.GetValueOrDefault(it.Key, "") == "").Select(it => $"texts lack \"{it.Key}\""));
            faults.AddRange(
                from record in Records()
                from english in record.Texts
                where english != null && !words.Has(record.Record, english)
                select $"{record.Place} lacks \"{english}\"");
        }

        Assert.True(faults.Count == 0, $"{faults.Count} faults in {language}:\n{string.Join('\n', faults)}");
        Assert.Equal($"{Translation.Locales[language]}", texts["LocaleID"]);
    }

    /// <summary>
    /// The language asked for wins over the one chosen earlier, and that over the system's. An
    /// unknown "xx" is passed over, and if nothing else is left, nothing is stored. "EN" is stored
    /// as "en".
    /// </summary>
    [Theory]
    [InlineData(null, "de", null, "de")]
    [InlineData(null, "xx", null, null)]
    [InlineData("en", "de", null, "en")]
    [InlineData("de", "de", "EN", "en")]
    [InlineData(null, "de", "xx", "de")]
    public void She_plays_in_the_language_asked_for_or_chosen_and_a_newcomer_in_that_of_her_system(string? chosen, string system, string? asked, string? used)
    {
        using var loop = new GameLoop();
        if (chosen != null)
            Languages.Remember(chosen);
        Languages.Greet(Content, system, asked);
        Assert.Equal(used, Preferences.Device.Text("Language"));
    }

    /// <summary>
    /// Sorted, because word order differs between languages: "{0} of {1}" matches "{1}: {0}", but a
    /// text that lacks {1} or has it twice does not.
    /// </summary>
    static IEnumerable<string> Marks(string text) => Mark().Matches(text).Select(it => it.Value).Order();

    /// Everything that players read outside the texts.
    static IEnumerable<Worded> Records() =>
    [
        .. Content.Items.Select(it => new Worded($"item {it.Type}", it, [it.One, it.Many, it.Text])),
        .. Content.Cosmetics.Avatars.Select(it => new Worded(it.Id, it, [it.Name])),
        .. Content.Cosmetics.Colors.Select(it => new Worded(it.Id, it, [it.Name])),
        .. Content.Countries.Select(it => new Worded($"country {it.Code}", it, [it.Name])),
        .. Content.Chance.Select(it => new Worded("a chance card", it, [it.Text])),
        .. Content.News.Select(it => new Worded($"news {it.Id}", it, [it.Title, it.Text])),
        .. Content.Milestones.Select(it => new Worded($"milestone {it.Id}", it, [it.Title, it.Text])),
        .. Content.SpecialSouvenirs.Select(it => new Worded($"souvenir {it.Id}", it, [it.Name, it.Text])),
        .. Content.Destinations.Select(it => new Worded($"far place {it.Name}", it, [it.Name, it.Text, it.Announcement])),
        .. Content.Cities.SelectMany(RecordsOf),
        // A question comes whole or not at all.
        .. Content.Questions.Values.SelectMany(box => box.Questions.Select(it => new Worded($"{box.Name} {it.Id % 1000}", it, [it.Text]))),
    ];

    static IEnumerable<Worded> RecordsOf(City city) =>
    [
        new(city.Name, city, [city.Name]),
        new($"the pack of {city.Name}", city.Pack, [city.Pack.Name]),
        .. city.Landmarks.Select(it => new Worded($"a landmark of {city.Name}", it, [it.Name, .. it.Intro])),
        // People keep their names.
        .. city.Locals.Select(it => new Worded($"a local of {city.Name}", it, [it.Job, .. it.Info, .. it.Solutions])),
        .. city.Jobs.Select(it => new Worded($"a job of {city.Name}", it, [it.Name])),
        .. city.Souvenirs.Select(it => new Worded($"a souvenir of {city.Name}", it, [it.Name, it.Text])),
        .. city.Pack.Cards.Select(it => new Worded($"a card of {city.Name}", it, [it.Name, it.Text])),
    ];

    /// <summary>
    /// Matches anything in braces, square brackets or angle brackets. "Hi {0},
    /// &lt;b&gt;go&lt;/b&gt;" yields {0}, &lt;b&gt; and &lt;/b&gt;.
    /// </summary>
    [GeneratedRegex(@"\{[^}]*\}|\[[^\]]*\]|<[^>]*>")]
    private static partial Regex Mark();

    /// <summary>
    /// Place is for the message, Record is what the translation is looked up by, and Texts are its
    /// English words, in which null means that there is nothing to translate.
    /// </summary>
    sealed record Worded(string Place, object Record, string?[] Texts);
}
