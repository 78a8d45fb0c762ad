/*
 * Keeps dice moving between the members of a team. The routine begun by Start posts a request from
 * one of those InNeed; a posted request, hers or a real player's, leads to PlanAnswers, which
 * picks givers and their times, and Give carries each answer out. Listen registers the handlers
 * that all of this depends on.
 */
using static Wendlow.Server.Seconds;

namespace Wendlow.Server;

/// Simulated mates ask for dice and send them.
sealed class TeamDice(TeamServices services, Population population, Mates mates, Agenda agenda)
{
    /// Of the answers to each other's requests, simulated mates leave most to real players.
    const int MostAnswersAmongThemselves = 2;

    const long BetweenOwnRequests = 6 * Hour;

    public void Listen()
    {
        mates.OnRoutine(Occasion.DiceWanted, Hour, 3 * Hour, InNeed,
            (team, person, _) => services.Chat.Post(team, person.Id, ChatKind.Request, "", Time(agenda.Now)));
        mates.OnReaction(Occasion.DiceGiven, Give);
        services.Chat.Posted += (team, message) =>
        {
            if (message.Kind == ChatKind.Request)
                PlanAnswers(team, message);
        };
        // No game ever comes to collect a person's dice.
        services.Gifts.Sent += (_, gift) =>
        {
            if (population.Get(gift.ReceiverId) != null)
                services.Gifts.Delete(gift.Id);
        };
    }

    public void Start(Team team, Luck luck) => agenda.Plan(new(agenda.Now + luck.Between(15 * Minute, Hour), Occasion.DiceWanted, team.Id));

    IEnumerable<Person> InNeed(Team team)
    {
        // Whoever has asked within the last 6 hours, going by a page of up to 30 lines, is left
        // out.
        var lately = services.Chat.Page(team.Id, Time(agenda.Now), limit: 30)
            .Where(it => it.Kind == ChatKind.Request && it.Created > agenda.Now - BetweenOwnRequests);
        return mates.Of(team).ExceptBy(lately.Select(it => it.PlayerId), it => it.Id);
    }

    void PlanAnswers(Team team, ChatMessage request)
    {
        var luck = agenda.LuckFor("dice");
        var count = population.Get(request.PlayerId) == null ? luck.Between(2, Chat.MostAnswers) : luck.Between(0, MostAnswersAmongThemselves);
        var givers = mates.Soonest(mates.Of(team).Where(it => it.Id != request.PlayerId), Minute, 40 * Minute, luck);
        // Those who could answer only once the request is no longer shown are dropped before the
        // count is applied, so fewer may answer than were drawn.
        foreach (var (person, time) in givers.Where(it => it.Time < request.ShownUntil).Take(count))
            agenda.React(new(time, Occasion.DiceGiven, team.Id, person.Id, request.PlayerId, request.Id));
    }

    void Give(Team team, Person giver, Happening answer, Luck luck)
    {
        var now = Time(answer.Due);
        // The order matters: a gift goes out only if the answer was accepted, and a person's
        // request is answered without a gift.
        if (services.Chat.Get(answer.Detail!) is { } request && services.Chat.Answer(request, giver.Id, now) && population.Get(request.PlayerId) == null)
            services.Gifts.Send(giver.Id, request.PlayerId, now);
    }
}
