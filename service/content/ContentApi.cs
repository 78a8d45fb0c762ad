/*
 * Answers requests about countries, cities, landmarks, souvenirs, chance cards and collectable
 * cards. `Endpoints` maps a request's name to a function that picks entries from the game content
 * by the form's fields, shapes them with a `Records` made for that form and wraps them in a
 * `Reply`. Lists may come back empty, while requests for a single thing go through `First`, which
 * refuses when nothing matches. The only state kept here is the order in which chance cards were
 * drawn, and `Draw` changes it under a lock.
 */
using System.Globalization;

namespace Wendlow.Server;

/// Serves the places of the journey and what can be found there.
sealed class ContentApi(GameContent content, Media media, Settings settings)
{
    /// <summary>
    /// The content must hold a country with this code: `CountryOf` ends its search with `First`,
    /// which throws when there is none.
    /// </summary>
    const string DefaultCountry = "US";

    /// The chance cards that have been drawn, the latest at the bottom.
    readonly List<ChanceCard> _drawn = [];

    /// <summary>
    /// Each read builds a new dictionary, but its functions look into `settings` only when they are
    /// called, so a changed cache index or invitation link shows in the next answer. The link from
    /// the settings steps in only where the content leaves `InvitationLinkBase` empty.
    /// </summary>
    public Dictionary<string, Func<Form, Reply>> Endpoints => new()
    {
        ["get_cache_index.php"] = _ => new(settings.CacheIndex),
        ["get_remote_config.php"] = _ => new(RemoteValues.Texts(content)
            .Select(it => new { config_key = it.Key, config_value = it is { Key: "InvitationLinkBase", Value: "" } ? settings.InvitationLink : it.Value })),
        ["get_country.php"] = form => new(Records(form).Country(CountryHere(content))),
        ["get_countries.php"] = form => new(content.Countries.Select(Records(form).Country).Append(new { code = "WW", name = "International" })),

        ["get_locations.php"] = form => new(content.Cities.Select(Records(form).ShortCity)),
        ["get_location_list_new.php"] = form => new(Cities(form, "include_cities").Select(Records(form).City)),
        ["get_location.php"] = form => First(content.Cities.Where(it => it == City(form)).Select(Records(form).City)),
        ["get_location_options.php"] = form => new(Cities(form, "location_id").SelectMany(Records(form).Options)),
        // What stands around a board comes with its look; no city has pictures of its own there.
        ["get_location_backdrops.php"] = _ => new(Array.Empty<object>()),
        ["get_worldmap_options.php"] = form => new(content.Cities.SelectMany(Records(form).MapOptions)),
        ["get_landmark_intro_texts.php"] = form => new(Intro(form)),
        ["get_local_info_solution.php"] = form => First(
            from city in content.Cities
            from local in city.Locals
            where local.Id == form.Number("local_id")
            select Records(form).Local(city, local)),
        ["get_souvenir.php"] = form => First(
            from souvenir in content.Cities.SelectMany(it => it.Souvenirs).Concat(content.SpecialSouvenirs)
            where souvenir.Id == form.Number("souvenir_id")
            select Records(form).Souvenir(souvenir)),
        ["get_city_sights.php"] = form => new((City(form)?.Landmarks ?? []).Select(Records(form).Sight)),
        ["get_city_items.php"] = form => new((City(form)?.Souvenirs ?? []).Select(Records(form).ShopItem)),
        ["get_city_cards.php"] = form => new(Chance(form).Select(Records(form).Chance)),
        ["get_city_card.php"] = form => First(Draw(Chance(form)).Select(Records(form).Chance)),

        ["get_collectable_packs.php"] = form => new(content.Cities.Select(Records(form).Pack)),
        ["get_collectable_cards_new.php"] = form => new(
            from city in content.Cities
            where form.Numbers("pack_ids").Contains(city.Pack.Id)
            from card in city.Pack.Cards
            select Records(form).Card(city, card)),
        ["get_collectable_card.php"] = form => First(
            from city in content.Cities
            from card in city.Pack.Cards
            where card.Id == form.Number("collectable_card_id")
            select Records(form).Card(city, card)),
    };

    /// Asks the system and not the thread, whose culture is that of no country.
    public static Country CountryHere(GameContent content) => CountryOf(CultureInfo.InstalledUICulture, content);

    /// <summary>
    /// For example, a system set to plain `de` becomes `de-DE` and so `DE`; if the content has no
    /// such country, the default one is returned.
    /// </summary>
    public static Country CountryOf(CultureInfo system, GameContent content)
    {
        // `RegionInfo` throws for a culture without a region, so a bare language is first widened
        // to a specific culture. The invariant culture stays nameless even then, which is why an
        // empty name is caught on the next line.
        var name = CultureInfo.CreateSpecificCulture(system.Name).Name;
        var code = name == "" ? DefaultCountry : new RegionInfo(name).TwoLetterISORegionName;
        return content.Countries.FirstOrDefault(it => it.Code == code) ?? content.Countries.First(it => it.Code == DefaultCountry);
    }

    /// <summary>
    /// Only the first match is shaped and sent. An empty sequence becomes a refusal, so callers can
    /// pass a plain query and need no check of their own.
    /// </summary>
    static Reply First(IEnumerable<object> records) => new(records.FirstOrDefault() ?? throw new Refusal(Refused.NotFound, "there is no such thing"));

    Records Records(Form form) => new(content, media, form);

    /// <summary>
    /// Without the field all cities are meant. With it only those named are returned, in the order
    /// of the content and not of the form, and ids that match no city drop out silently.
    /// </summary>
    IEnumerable<City> Cities(Form form, string field) => content.Cities.Where(it => !form.Has(field) || form.Numbers(field).Contains(it.Id));

    /// <summary>
    /// Null for an unknown id. The lists of sights and items then turn out empty, while
    /// `get_location.php` matches no city and refuses.
    /// </summary>
    City? City(Form form) => content.CityOf(form.Number("location_id"));

    IReadOnlyList<string> Intro(Form form) =>
        content.Cities.SelectMany(it => it.Landmarks).FirstOrDefault(it => it.Id == form.Number("landmark_id")) is { } landmark
            ? content.TranslationFor(form.Number("locale_id")).Of(landmark, landmark.Intro)
            : [];

    /// <summary>
    /// A card without a city lies in every pile; one with city 7 only joins when `location_id` is
    /// 7.
    /// </summary>
    ChanceCard[] Chance(Form form) => [.. content.Chance.Where(it => it.City == null || it.City == form.Number("location_id"))];

    /// None comes again before all others of its pile have come.
    IEnumerable<ChanceCard> Draw(ChanceCard[] pile)
    {
        // Choosing a card and noting it must be one step, or two requests at once could draw the
        // same card. The list is shared by all requests and cities, so a card drawn in one city
        // also counts as drawn in the others.
        lock (_drawn)
        {
            // `IndexOf` gives -1 for a card never drawn, so those win, and the shuffle decides
            // among them because `MinBy` keeps the first of equals. After that the card drawn
            // longest ago wins. With A and B drawn and a pile of A, B and C, the next is C, then
            // A. An empty pile gives null.
            if (pile.Shuffle().MinBy(_drawn.IndexOf) is not { } card)
                return [];
            // Taking the card out first leaves one entry for each card; otherwise `IndexOf` would
            // find its oldest draw and the list would grow with every request.
            _drawn.Remove(card);
            _drawn.Add(card);
            return [card];
        }
    }
}
