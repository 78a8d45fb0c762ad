using System.Globalization;

namespace Wendlow.Server;

/// Serves the places of the journey and what can be found there. Texts are English in every language until there are others.
sealed class ContentApi(GameContent content, Media media, Settings settings)
{
    const string HomeCountry = "US";

    public Dictionary<string, Func<Form, Reply>> Endpoints => new()
    {
        ["get_cache_index.php"] = _ => new(settings.CacheIndex),
        ["get_remote_config.php"] = _ => new(RemoteValues.Texts(content).Select(it => new { config_key = it.Key, config_value = it.Value })),
        ["get_country.php"] = _ => new(Record(content.Countries.FirstOrDefault(IsHere) ?? content.Countries.First(it => it.Code == HomeCountry))),
        ["get_countries.php"] = _ => new(content.Countries.Select(Record)),

        ["get_locations.php"] = form => new(content.Cities.Select(Records(form).ShortCity)),
        ["get_location_list_new.php"] = form => new(Cities(form, "include_cities").Select(Records(form).City)),
        ["get_location_options.php"] = form => new(Cities(form, "location_id").SelectMany(Records(form).Options)),
        ["get_worldmap_options.php"] = form => new(content.Cities.SelectMany(Records(form).MapOptions)),
        ["get_landmark_intro_texts.php"] = form => new(Landmark(form)?.Intro ?? []),
        ["get_local_info_solution.php"] = form => First(
            from city in content.Cities
            from local in city.Locals
            where local.Id == form.Number("local_id")
            select Records(form).Local(city, local)),
        ["get_souvenir.php"] = form => First(
            from city in content.Cities
            from souvenir in city.Souvenirs
            where souvenir.Id == form.Number("souvenir_id")
            select Records(form).Souvenir(souvenir)),
        ["get_city_card.php"] = Chance,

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

        // Nothing of this kind exists yet. A client takes an empty list for an answer and a refusal for a fault.
        ["get_location_backdrops.php"] = Nothing,
        ["get_global_souvenirs_new.php"] = Nothing,
        ["get_milestones.php"] = Nothing,
        ["get_news.php"] = Nothing,
        ["get_special_destinations.php"] = Nothing,
        ["get_code.php"] = Nothing,
        ["get_invitations.php"] = _ => new(0),
    };

    static Reply Nothing(Form form) => new(Array.Empty<object>());

    static Reply First(IEnumerable<object> records) => new(records.FirstOrDefault() ?? throw new Refusal(Refused.NotFound, "there is no such thing"));

    static object Record(Country country) => new { code = country.Code, name = country.Name };

    static bool IsHere(Country country) => country.Code == RegionInfo.CurrentRegion.TwoLetterISORegionName;

    Records Records(Form form) => new(content, media, form);

    /// The cities that the field names; without it, all of them.
    IEnumerable<City> Cities(Form form, string field) => content.Cities.Where(it => !form.Has(field) || form.Numbers(field).Contains(it.Id));

    Landmark? Landmark(Form form) => content.Cities.SelectMany(it => it.Landmarks).FirstOrDefault(it => it.Id == form.Number("landmark_id"));

    Reply Chance(Form form)
    {
        ChanceCard[] cards = [.. content.Chance.Where(it => it.City == null || it.City == form.Number("location_id"))];
        var card = Random.Shared.GetItems(cards, 1)[0];
        return new(new { card_text = card.Text, reward_amount = card.Reward.Amount, reward_type = card.Reward.ItemTypeName });
    }
}
