/*
 * Moves the clock of a test service to chosen moments and asks, as a traveller, which special
 * destinations and news it tells of. The offset is the wanted moment minus the present one, so the
 * service's time keeps running from there. Within a test the offset can be raised further, and the
 * next question is answered for the later time.
 */
using Tests.Service;

namespace Tests.Backend;

/// News and far places come and go with the world's clock.
public class CalendarTests
{
    [Fact]
    public async Task One_far_place_is_open_while_the_next_is_announced_and_a_closed_one_can_still_be_asked_for()
    {
        await using var world = await World.Start();
        // One hour before Monday, 4 January 2027, when one place closes and the next opens at the
        // same second.
        world.Clock.Offset = DateTimeOffset.Parse("2027-01-03T23:00Z") - DateTimeOffset.UtcNow;
        using var anna = new Traveller(world);
        var monday = DateTimeOffset.Parse("2027-01-04T00:00Z").ToUnixTimeSeconds();

        anna.Loop.Run(async () =>
        {
            var places = (await anna.Content.GetSpecialDestinations())!;
            // An OccurrenceID above 0 marks the place that is open now; the announced one still
            // has none.
            var open = Assert.Single(places, it => it.OccurrenceID > 0);
            var next = Assert.Single(places, it => it.StartTime >= monday);
            Assert.Equal((monday, monday), (open.EndTime, next.StartTime));
            Assert.Distinct(places.Select(it => it.Name));
            Assert.Equal($"souvenirs_{Assert.Single(open.Souvenirs!).Id}", open.GetDestinationRewards()[^1].ItemTypeName);
            Assert.Contains((await anna.Content.GetSpecialSouvenirs())!, it => it.Id == open.Souvenirs![0].Id);
            Assert.Null(await anna.Content.GetSpecialDestination(next.Id + 1));

            // This reaches midnight, so the announced place is now open. A hundred days later the
            // first one is still found by its id, but with OccurrenceID 0.
            world.Clock.Offset += TimeSpan.FromHours(1);
            Assert.True((await anna.Content.GetSpecialDestination(next))!.OccurrenceID > 0);
            world.Clock.Offset += TimeSpan.FromDays(100);
            var closed = (await anna.Content.GetSpecialDestination(open))!;
            Assert.Equal((open.Name, 0), (closed.Name, closed.OccurrenceID));
        });
    }

    [Theory]
    // The first news is of 2 November 2026.
    [InlineData("2026-11-01", false)]
    [InlineData("2026-11-02", true)]
    [InlineData("2027-11-01", true)]
    [InlineData("2027-11-02", false)]
    public async Task News_is_told_for_a_year_from_its_day(string day, bool told)
    {
        await using var world = await World.Start();
        world.Clock.Offset = DateTimeOffset.Parse(day + "T12:00Z") - DateTimeOffset.UtcNow;
        using var anna = new Traveller(world);

        // The year includes its first day and leaves out the same day a year later: 1 November
        // 2027 still tells the news, 2 November does not.
        anna.Loop.Run(async () => Assert.Equal(told, (await anna.Content.GetNews())!.Any(it => it is { Id: 1, Rewards.Count: 1 })));
    }
}
