/*
 * Checks what the game remembers of news that was read, claimed or deleted, and when it asks the
 * service again. Small local servers give fixed answers and count their calls, and each new
 * DataManager is pointed at one of them. DeviceClock is moved by hand, so the tests wait for
 * nothing.
 */
using Wendlow;

namespace Tests.Document;

/// The player is told what is new once, and gets each present once.
public class NewsTests
{
    [Fact]
    public void News_that_is_gone_is_forgotten_but_not_when_nothing_comes()
    {
        using var telling = new SmallServer("200 OK", """{"success":true,"code":0,"data":[{"id":1,"title":"Rome"},{"id":2,"title":"London"}]}"""u8.ToArray());
        using var silent = new SmallServer("200 OK", """{"success":true,"code":0,"data":[]}"""u8.ToArray());
        using var loop = new GameLoop();
        WendlowManager.DataManager = new(new(silent.Address));
        // News 1 is in the list sent later, while 7 is in none, so 7 is the one that can be
        // forgotten.
        foreach (var id in new[] { 1, 7 })
        {
            WendlowUserDataManager.SetReadNews(id);
            WendlowUserDataManager.SetClaimedNews(id);
        }

        // An empty answer may be a failure of the service, so it must not wipe what was claimed.
        loop.Run(async () => Assert.Empty(await WendlowManager.DataManager.GetUnreadNews()));
        Assert.True(WendlowUserDataManager.HasClaimedNews(7));

        var content = WendlowManager.DataManager = new(new(telling.Address));
        loop.Run(async () =>
        {
            // Two requests at the same time must share one call, which the count below confirms.
            // Neither marks London as read.
            var both = await Task.WhenAll(content.GetUnreadNews(), content.GetUnreadNews());
            Assert.All(both, news => Assert.Equal("London", Assert.Single(news).Title));
            Assert.Equal([true, false], (await content.GetNews())!.Select(it => it.IsRead));
        });
        Assert.Equal(1, telling.Calls);

        WendlowUserDataManager.SetClaimedNews(2);
        WendlowUserDataManager.SetDeletedNews(2);
        loop.Step();
        // The list that came has 1 and 2, so the claim on 7 is dropped. The next line shows that
        // its mark as read stays.
        Assert.Equal([1, 2], WendlowUserDataManager.Data.ClaimedNewsIds);
        Assert.True(WendlowUserDataManager.HasReadNews(7) && WendlowUserDataManager.HasDeletedNews(2));
        WendlowUserDataManager.ResetNews();
        Assert.False(WendlowUserDataManager.HasReadNews(1) || WendlowUserDataManager.HasClaimedNews(1) || WendlowUserDataManager.HasDeletedNews(2));

        // News is asked for anew after a quarter of an hour, and when the clock was set back.
        DeviceClock.Move(TimeSpan.FromMinutes(15));
        loop.Run(content.GetNews);
        Assert.Equal(2, telling.Calls);
        // A day back makes the age of the kept list negative, which must not count as fresh.
        DeviceClock.Move(TimeSpan.FromDays(-1));
        loop.Run(content.GetNews);
        Assert.Equal(3, telling.Calls);
    }

    [Fact]
    public void A_newcomer_hears_of_earlier_presents_on_her_second_day()
    {
        using var telling = new SmallServer("200 OK",
            """{"success":true,"code":0,"data":[{"id":1,"published_at":1},{"id":2,"published_at":1,"rewards":[{}]}]}"""u8.ToArray());
        using var loop = new GameLoop();
        var content = WendlowManager.DataManager = new(new(telling.Address));
        // The player is created now, and both pieces of news date from 1970, so they are older
        // than she is.
        WendlowUserDataManager.Data.UserCreated = DeviceClock.Utc.ToUnixTimestamp();

        loop.Run(async () => Assert.Empty(await content.GetUnreadNews()));
        DeviceClock.Move(TimeSpan.FromDays(1));
        // After a day only the news with a reward is offered. News 1 has none and stays hidden
        // from her.
        loop.Run(async () => Assert.Equal(2, Assert.Single(await content.GetUnreadNews()).Id));
    }
}
