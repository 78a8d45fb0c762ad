/*
 * Shapes the game's content into anonymous objects whose property names are the fields that
 * clients read. One instance serves one form, which chooses the language, the optional parts of a
 * city and the final shape of addresses. The public methods each build one kind of record; they
 * take texts through `_words`, and pictures and sounds through small helpers that turn a name into
 * a path for `Media` and pass the resulting address to the form. `Mark` runs `City` over all
 * cities and hashes the result with the translation stamps, so a field added to `City` can change
 * the mark too.
 */
using System.Globalization;
using System.Security.Cryptography;

namespace Wendlow.Server;

/// Tells the clients about the cities, in the form, the language and under the names that they read.
sealed partial class Records(GameContent content, Media media, Form form)
{
    /// City by city these add up to the number that the road of the journey shows at a locked city.
    const int StepsOfACity = 25;

    /// <summary>
    /// Indexed by a card's rarity, so that must be 0 to 4; any other value throws while the card is
    /// built. The weights add up to 92, so they are not percentages.
    /// </summary>
    static readonly int[] DropWeights = [40, 25, 15, 8, 4];
    /// <summary>
    /// Runs parallel to `DropWeights`: rarity 2 gives 15 there and "0.18" here. A further rarity
    /// needs an entry in both.
    /// </summary>
    static readonly string[] OwnRates = ["0.62", "0.35", "0.18", "0.08", "0.02"];

    /// <summary>
    /// Chosen once, when the instance is made, so an instance must not be shared between requests
    /// in different languages.
    /// </summary>
    readonly Translation _words = content.TranslationFor(form.Number("locale_id"));

    /// Changes with whatever clients can read in the list of cities, in any language.
    public static string Mark(GameContent content, Media media, Uri root) => Convert.ToHexStringLower(SHA256.HashData(Json.Write(
        content.Cities.Select(new Records(content, media, Form.Everything(root)).City).Concat(content.TranslationStamps))));

    /// <summary>
    /// Needs no flags from the form. The invariant upper case keeps a code like "it" as "IT" even
    /// where the server's culture has its own rule for the letter i.
    /// </summary>
    public object ShortCity(City city) => new
    {
        id = city.Id,
        name = _words.Of(city, city.Name),
        country_name = CountryName(city),
        country_code = city.Country.ToUpperInvariant(),
        airport_code = city.Airport,
        image_url = View(city, "list"),
        flag_image = Flag(city),
        city_diploma_image_url = "",
        latitude = city.Latitude,
        longitude = city.Longitude,
    };

    /// <summary>
    /// A part that the form does not ask for is null, which differs from an empty list. A city
    /// needs at least one piece of music, because the first is read without a check. The landmarks,
    /// locals, souvenirs and jobs are lazy sequences, so an error in one of them shows only when
    /// the reply is written.
    /// </summary>
    public object City(City city) => new
    {
        id = city.Id,
        location_id = city.Id,
        city_order = city.Order,
        name = _words.Of(city, city.Name),
        country_name = CountryName(city),
        country_code = city.Country.ToUpperInvariant(),
        scene_name = content.LookOf(city.Name).Name,
        locals_steps = StepsOfACity,
        city_color = city.Color,
        board_image_url = View(city, "banner"),
        list_image_url = View(city, "list"),
        flag_image_url = Flag(city),
        music_clip_url = Sound(city.Music[0]),
        longitude = city.Longitude,
        latitude = city.Latitude,
        easy_category_id = city.Easy.Id,
        medium_category_id = city.Medium.Id,
        hard_category_id = city.Hard.Id,
        difficulty = city.Difficulty,
        recommended = "",
        options = form.Flag("include_options") ? Options(city) : null,
        backdrops = form.Flag("include_backdrops") ? Array.Empty<object>() : null,
        landmarks = form.Flag("include_landmarks") ? city.Landmarks.Select((it, i) => Landmark(city, it, i)) : null,
        locals = form.Flag("include_locals") ? city.Locals.Select(it => Local(city, it)) : null,
        souvenirs = form.Flag("include_souvenirs") ? city.Souvenirs.Select(it => Souvenir(it)) : null,
        jobs = form.Flag("include_jobs") ? city.Jobs.Select(it => Job(it)) : null,
    };

    /// <summary>
    /// Commas separate the numbers, so they are written in the invariant culture: 0.5 and 0.25 give
    /// "0.5,0.25", where a culture with decimal commas would give "0,5,0,25".
    /// </summary>
    public IEnumerable<object> MapOptions(City city) =>
    [
        Option(city.Id, "world_map_position", "TEXT", string.Join(',', city.Map.Select(it => it.ToString(CultureInfo.InvariantCulture)))),
        Option(city.Id, "accent_color", "TEXT", city.Accent),
    ];

    /// <summary>
    /// A key can occur more than once: a city with three pieces of music gets three "city_music"
    /// options. The cloth is left out when `Drawn` finds no address for it, while the other options
    /// are there for every city.
    /// </summary>
    public IEnumerable<object> Options(City city) =>
    [
        .. MapOptions(city),
        Option(city.Id, "city_ambient_sound", "SOUND", Sound(city.Ambience)),
        .. city.Music.Select(it => Option(city.Id, "city_music", "SOUND", Sound(it))),
        Option(city.Id, "city_map", "IMAGE", View(city, "banner")),
        Option(city.Id, "city_card", "IMAGE", View(city, "list")),
        Option(city.Id, "city_sketchbook", "IMAGE", View(city, "list")),
        Option(city.Id, "airport_background", "IMAGE", View(city, "banner")),
        .. Drawn(city.Id, content.LookOf(city.Name), ("table_cloth", "cloth")),
    ];

    /// <summary>
    /// The number of steps follows from the solutions, so the two cannot disagree. The area's
    /// picture goes by the last two digits of the id, without a leading zero: 1207 gives "local-7".
    /// Locals of one city must therefore differ in those digits to have pictures of their own.
    /// </summary>
    public object Local(City city, Local local) => new
    {
        id = local.Id,
        steps = local.Solutions.Count,
        area_image_url = View(city, $"local-{local.Id % 100}"),
        character_image_url = Picture(local.Picture),
        character_audio_clip_url = Sound(local.Voice),
        color = local.Color,
        name = _words.Of(local, local.Name),
        occupation = _words.Of(local, local.Job),
        thing_image_url = Picture(local.Thing),
        info_texts = _words.Of(local, local.Info),
        solution_texts = _words.Of(local, local.Solutions),
    };

    /// <summary>
    /// Special souvenirs come through here as well, and the type test tells them apart; a plain one
    /// counts as `SouvenirKind.City`. The kind is sent as its number, so renumbering the enum
    /// changes what clients receive.
    /// </summary>
    public object Souvenir(Souvenir souvenir) => new
    {
        id = souvenir.Id,
        name = _words.Of(souvenir, souvenir.Name),
        description = _words.Of(souvenir, souvenir.Text),
        souvenir_type = (int)(souvenir is SpecialSouvenir special ? special.Kind : SouvenirKind.City),
        image_url = Picture(souvenir.Picture),
    };

    /// <summary>
    /// The pack has its own id, name and reward but borrows picture and colour from its city.
    /// `Card` sends the same id as `collectable_pack_id`, which ties the cards to their pack.
    /// </summary>
    public object Pack(City city) => new
    {
        id = city.Pack.Id,
        wdlo_location_id = city.Id,
        name = _words.Of(city.Pack, city.Pack.Name),
        pack_image_url = View(city, "list"),
        pack_color = city.Color,
        reward_type = city.Pack.Reward.ItemTypeName,
        reward_amount = city.Pack.Reward.Amount,
    };

    public object Card(City city, CityCard card) => new
    {
        id = card.Id,
        collectable_pack_id = city.Pack.Id,
        card_name = _words.Of(card, card.Name),
        card_image_url = Picture(card.Picture),
        name = _words.Of(card, card.Name),
        description = _words.Of(card, card.Text),
        rarity = card.Rarity,
        drop_weight = DropWeights[card.Rarity],
        own_rate = OwnRates[card.Rarity],
    };

    /// <summary>
    /// A question with a value in `True` is a statement, and its answers are not read. The pattern
    /// tests for a value, not for truth: a false statement sends "0" as correct and "1" as wrong.
    /// Any other question needs at least four answers with the right one first, so their order in
    /// the content matters.
    /// </summary>
    public object Question(Question question) => new
    {
        question_id = question.Id,
        question = _words.Of(question, question.Text),
        image_url = question.Picture == null ? "" : Picture(question.Picture),
        correct_alternative = question.True is { } right ? Truth(right) : Answer(question, 0),
        wrong_alternative1 = question.True is { } wrong ? Truth(!wrong) : Answer(question, 1),
        // A statement has only two answers.
        wrong_alternative2 = question.True == null ? Answer(question, 2) : "",
        wrong_alternative3 = question.True == null ? Answer(question, 3) : "",
    };

    /// <summary>
    /// `position` counts from 0 in the city's list and is sent from 1, so reordering the list
    /// renumbers the landmarks. The photo depends on the id instead: 1203 gives "landmark-3"
    /// wherever it stands.
    /// </summary>
    object Landmark(City city, Landmark landmark, int position) => new
    {
        id = landmark.Id,
        landmark_order = position + 1,
        landmark_image_url = Picture(landmark.Picture),
        landmark_photo_image_url = View(city, $"landmark-{landmark.Id % 100}"),
        question_category_id = landmark.Questions.Id,
        name = _words.Of(landmark, landmark.Name),
        intro_texts = _words.Of(landmark, landmark.Intro),
    };

    object Job(Job job) => new
    {
        id = job.Id,
        job_image_url = Picture(job.Picture),
        // Without a category of its own the game asks for the questions of this job, so that jobs of the same trade can take turns.
        question_job_id = job.Id,
        name = _words.Of(job, job.Name),
    };

    /// <summary>
    /// The value is a string for every type: the text itself for TEXT, an address for IMAGE and
    /// SOUND.
    /// </summary>
    static object Option(long location, string key, string type, string value) =>
        new { wdlo_location_id = location, option_key = key, option_type = type, option_value = value };

    /// The pictures of a look that the build has drawn.
    IEnumerable<object> Drawn(long location, CityLook look, params IEnumerable<(string Key, string File)> pictures) =>
        from picture in pictures
        let address = media.Address($"looks/{look.Name}/{picture.File}.png")
        where address != ""
        select Option(location, picture.Key, "IMAGE", form.Address(address));

    string Answer(Question question, int index) => _words.Of(question, question.Answers[index]);

    string CountryName(City city)
    {
        // Throws when no country has the city's code, so each city's country must be listed in the
        // content. Case does not matter here.
        var country = content.Countries.First(it => it.Code.Equals(city.Country, StringComparison.OrdinalIgnoreCase));
        return _words.Of(country, country.Name);
    }

    /// <summary>
    /// The prefix sends `Picture` to the flags: "it" becomes flags/it.png. The code keeps the case
    /// it has in the content, unlike the `country_code` sent beside it.
    /// </summary>
    string Flag(City city) => Picture("flag:" + city.Country);

    string View(City city, string name) => form.Address(media.Address($"cities/{city.Id}/{name}.png"));

    string Sound(string name) => form.Address(media.Address($"sounds/{name}.wav"));

    /// A plain name is an icon; a word before it names another shelf.
    string Picture(string name) => form.Address(media.Address(name.Split(':') switch
    {
        ["flag", var code] => $"flags/{code}.png",
        ["art", var own] => $"art/{own}.png",
        _ => $"icons/{name}.png",
    }));

    /// <summary>
    /// Text rather than a boolean, because the same fields carry written answers for other
    /// questions.
    /// </summary>
    static string Truth(bool value) => value ? "1" : "0";
}
