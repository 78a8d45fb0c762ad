namespace Wendlow.Server;

/// Serves what belongs to no city: news and far places by the calendar, milestones, special souvenirs.
sealed class SpecialsApi(GameContent content, Media media, Standings standings, TimeProvider clock)
{
    /// Those that ended within the last four weeks, so that a late player still finds her result.
    const int PastTurns = 4;

    public Dictionary<string, Func<Form, Reply>> Endpoints => new()
    {
        ["get_news.php"] = form => new(News(clock.GetUtcNow()).Select(Records(form).News)),
        ["get_milestones.php"] = form => new(content.Milestones.Select(Records(form).Milestone)),
        ["get_global_souvenirs_new.php"] = form => new(content.SpecialSouvenirs.Select(Records(form).Souvenir)),
        ["get_special_destinations.php"] = form => Destinations(form, clock.GetUtcNow()),
        ["get_special_destination.php"] = form => new(Destination(form, DestinationTurn.WithId(form.Number("location_id")), clock.GetUtcNow())),
    };

    Records Records(Form form) => new(content, media, form);

    IEnumerable<NewsItem> News(DateTimeOffset now) =>
        content.News.Where(it => it.Published <= now && now < it.Published.AddYears(1)).OrderByDescending(it => it.Published).ThenByDescending(it => it.Id);

    /// The open one, the next, then back in time.
    Reply Destinations(Form form, DateTimeOffset now)
    {
        var open = DestinationTurn.At(now);
        DestinationTurn[] turns = [open, open.Next, .. Enumerable.Range(1, PastTurns).Select(back => new DestinationTurn(open.Number - back))];
        return new(turns.Select(turn => Destination(form, turn, now)).OfType<object>());
    }

    /// None for a turn that is not announced yet.
    object? Destination(Form form, DestinationTurn turn, DateTimeOffset now) => turn.Number < 1 || turn.Number > DestinationTurn.At(now).Next.Number ? null
        : Records(form).Destination(turn.In(content), turn, standings.Leader(EventCalendar.IdOf(turn), now.ToUnixTimeSeconds()), now);
}
