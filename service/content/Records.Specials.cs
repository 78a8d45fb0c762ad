/*
 * Shapes countries, chance cards, news, milestones and far places into the records that clients
 * receive. The property names are part of the answer, so renaming one changes what clients read.
 * Texts go through `_words` for the form's language and pictures through `Picture`. A far place
 * also takes its scene and textures from the look that lists its name.
 */
namespace Wendlow.Server;

/// What belongs to no city, and the chance cards, of which some do.
partial class Records
{
    public object Country(Country country) => new { code = country.Code, name = _words.Of(country, country.Name) };

    public object Chance(ChanceCard card) =>
        new { card_text = _words.Of(card, card.Text), reward_amount = card.Reward.Amount, reward_type = card.Reward.ItemTypeName };

    public object News(NewsItem news) => new
    {
        id = news.Id,
        published_at = news.Published.ToUnixTimeSeconds(),
        title = _words.Of(news, news.Title),
        text = _words.Of(news, news.Text),
        image_url = Picture(news.Picture),
        click_url = news.Link ?? "",
        rewards = news.Rewards,
    };

    public object Milestone(Milestone milestone) => new
    {
        id = milestone.Id,
        tracker = milestone.Tracker,
        target = milestone.Target,
        rewards = milestone.Rewards,
        title = _words.Of(milestone, milestone.Title),
        text = _words.Of(milestone, milestone.Text),
        image_url = Picture(milestone.Picture),
    };

    /// <summary>
    /// The record stands for one week's turn and not for the place itself: its id is that of the
    /// turn, so turn 5 has id 100005, and the same place has another id when it comes round again.
    /// The occurrence id is 0 unless `now` lies within the turn. Without a leader both team fields
    /// are null. The goals are packed as JSON text inside the record.
    /// </summary>
    public object Destination(Destination place, DestinationTurn turn, EventRow? leader, DateTimeOffset now) => new
    {
        id = turn.Id,
        name = place.Name,
        title = _words.Of(place, place.Name),
        description = _words.Of(place, place.Text),
        push_text = _words.Of(place, place.Announcement),
        scene_name = LookOf(place)?.Name ?? "",
        location_rewards = JsonSerializer.Serialize(place.Goals.Select(it => new { it.Reward.ItemTypeName, it.Reward.Amount, Goal = it.Points })),
        color = place.Color,
        board_image_url = Picture(place.Picture),
        list_image_url = Picture(place.Picture),
        question_category_id = place.Questions.Id,
        start_time = turn.Start.ToUnixTimeSeconds(),
        end_time = turn.End.ToUnixTimeSeconds(),
        special_destination_occurrence_id = turn == DestinationTurn.At(now) ? turn.Number : 0,
        koth_team_id = leader?.Owner,
        koth_team_score = leader?.Score,
        options = Options(turn.Id, place),
        backdrops = Array.Empty<object>(),
        souvenirs = content.SpecialSouvenirs.Where(it => place.Goals.Any(goal => goal.Reward.ItemTypeName == it.ItemTypeName)).Select(Souvenir),
    };

    /// <summary>
    /// Compares the untranslated name, so a place renamed in the content loses its look until the
    /// look's list is changed too. Null is allowed, and callers handle it.
    /// </summary>
    CityLook? LookOf(Destination place) => content.Looks.FirstOrDefault(it => it.Cities.Contains(place.Name));

    /// <summary>
    /// `location` is the id of the turn, so that the options carry the same id as the record they
    /// stand in.
    /// </summary>
    IEnumerable<object> Options(long location, Destination place)
    {
        // Without a look only music, fog colour and particle colour remain. The colour of the
        // particles is sent when there is no look or the look has no flake, and the fog texture
        // needs both a look and a fog colour.
        var look = LookOf(place);
        return
        [
            .. place.Music.Select(it => Option(location, "city_music", "SOUND", Sound(it))),
            .. place.Fog is { } fog ? [Option(location, "fog_color", "TEXT", fog)] : Array.Empty<object>(),
            // Printed flakes have colours of their own.
            .. look?.Flake == null ? [Option(location, "particles_color", "TEXT", place.Color)] : Array.Empty<object>(),
            .. look == null ? [] : Drawn(location, look, ("ground_texture", "cloth"), ("board_texture", "soil"), ("skybox_texture", "sky"),
                ("particles_texture", "flake")),
            .. look == null || place.Fog == null ? [] : Drawn(location, look, ("fog_texture", "fog")),
        ];
    }
}
