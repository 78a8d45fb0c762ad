namespace Wendlow;

/// Shows a new look in the light of its rarity. It gives nothing: the player has it already.
public sealed class CollectCosmeticItemView : PrizeRevealView
{
    const float Growing = 0.3f;

    readonly Node2D _contentTransform = new() { Anchor = Anchor.Center, Size = new(620), Scale = Vector2.Zero };
    Cosmetic? _cosmetic;

    public CollectCosmeticItemView() => Contents.Add(_contentTransform);

    /// From the common to the legendary. The last one serves all that are rarer.
    public IReadOnlyList<SKColor> RarityColors { get; init; } = [.. Enum.GetValues<Rarity>().Select(rarity => rarity.Tone())];

    public override void Init(IEconomyItem item)
    {
        base.Init(item);
        var type = item.TypeName.GetItemFactory();
        _cosmetic = type as Cosmetic ?? (type as CosmeticProductItemFactory)?.Cosmetic;
        Title.Text = Terms.OrText(_cosmetic?.DisplayName ?? "");
    }

    public override async Task Collect(float targetDuration, CancellationToken token)
    {
        Setup().Forget();
        PlaySound("CollectableAppear");
        Appear(Growing);
        ShowCollectButton();
        _contentTransform.ScaleTo(1, Growing, Ease.OutBack, delay: Growing);
        await ClickScreenButton.OnClickAsync(token);
        HideCollectButton();
        FadeOut();
        Uncover();
        await End(DestroyDelay, token);
    }

    /// A face has no model but its picture.
    static Func<Node>? Portrait(Cosmetic cosmetic) => cosmetic.IconSprite == null ? null : () => new Vistrel.Avatar
    {
        Anchor = Anchor.Center,
        Size = new(560),
        Tone = cosmetic.ItemRarity.Tone(),
        FaceImage = { Picture = cosmetic.IconSprite },
        Touchable = false,
    };

    async Task Setup()
    {
        if (_cosmetic == null || (await _cosmetic.Prefab() ?? Portrait(_cosmetic)) is not { } prefab || !Shown || !Touchable)
            return;
        _contentTransform.Add(prefab());
        // A model that was long on its way grows by itself.
        if (_contentTransform.Scale != Vector2.Zero)
        {
            _contentTransform.StopMoves();
            _contentTransform.Scale = Vector2.Zero;
            _contentTransform.ScaleTo(1, Growing, Ease.OutBack);
        }
        var tone = RarityColors.Count == 0 ? SKColors.Empty : RarityColors[Math.Min((int)_cosmetic.ItemRarity, RarityColors.Count - 1)];
        Light(tone);
        Ground.TintTo(tone, tone.Deep(0.95f).WithAlpha((byte)(tone.Alpha * 0.95f)));
    }
}
