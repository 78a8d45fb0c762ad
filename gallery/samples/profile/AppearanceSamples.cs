using Wendlow;
using Wendlow.Content;

namespace Gallery.Samples;

/// How players look, and how they choose it.
static class AppearanceSamples
{
    static readonly string[] Countries = ["SE", "FR", "BR", "JP", "KE", "nowhere", "CA"];

    public static Node2D Icons()
    {
        Journey.Begin(GameContent.Shipped.Cities[0]);
        var rows = new Column(Gaps.L) { Anchor = Anchor.Center };
        var player = 0;
        foreach (var (size, count) in new[] { (94, 7), (148, 5), (236, 3) })
        {
            var row = rows.Add(new Row(Gaps.L) { Justify = Align.Center });
            for (var i = 0; i < count; i++, player++)
                row.Add(new ProfileIconItemView { Size = new(size) })
                    .Setup(new() { ProfileAvatarIndex = player, ProfileColorIndex = player % 10 }, isLocalUser: false, Countries[player % Countries.Length]);
        }
        return rows;
    }

    public static Node2D Carousels()
    {
        Journey.Begin(GameContent.Shipped.Cities[0]);
        var faces = new CosmeticItemViewCarousel();
        var flags = new CountryItemViewCarousel();
        var next = new PushButton("Next", Hues.Info);
        next.Clicked += faces.NextItem;
        next.Clicked += flags.NextItem;
        faces.Init(WendlowManager.ProfileCosmeticConfig.ProfileIconsCosmetics, 9);
        flags.Init([.. Countries.Select(code => new CountryData { Code = code })], 1);
        faces.ItemViewPool.GetItemViews()[2].SelectedStateChanger.SetState(true);
        flags.ItemViewPool.GetItemViews()[2].SelectedStateChanger.SetState(true);
        return new Popup("Your look") { Children = [faces, flags, next] };
    }
}
