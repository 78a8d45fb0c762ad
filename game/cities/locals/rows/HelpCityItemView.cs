namespace Wendlow;

/// A local with her place, her name and how far she has been helped.
public sealed class HelpCityItemView : RefreshingEconomyItemView
{
    /// How narrow a local may get where several stand side by side.
    public const float LeastWidth = 340;

    /// In a narrower row her name needs all the room, and the shelf alone shows the steps.
    const float LeastForSteps = 400;

    /// The sign of a raid on her bench, clear of her name.
    const float SignWidth = 212, SignRise = 182;

    const float UpdateSeconds = 0.7f, SliderSeconds = 0.6f, EmoteSeconds = 3;

    /// By steps done: how dusty her room is, and how far the sparks spread.
    static readonly float[] DustBySteps = [0.4f, 0.3f, 0.24f, 0.18f, 0.1f, 0], RadiusBySteps = [60, 90, 120, 150, 180, 240];

    readonly LocalRoom _room;
    readonly Label _name = new() { Style = Fonts.Heading };
    readonly Label _occupation = new() { Style = Fonts.Small };
    readonly Chip _raided = new()
    {
        Text = Terms.Get("HelpCityPerson/Raided"),
        Tone = Hues.Alert,
        Height = 50,
        Anchor = Anchor.BottomRight,
        Offset = new(0, SignRise),
        Active = false,
    };
    readonly Particles _highlight = new(Bursts.Firework with { Count = 30, Speed = (150, 500) }) { Anchor = Anchor.At(0.65f, 0.3f) };
    readonly EmojiBubbleView _emojiBubble = new() { Anchor = Anchor.BottomLeft };
    readonly List<Tween> _tweens = [];
    HelpCityPersonItemVisuals? _visuals;
    int _shownSteps;

    public HelpCityItemView(bool speaks = true)
    {
        _room = new() { Speaks = speaks, Grow = 1 };
        _room.Add(_highlight);
        _room.BesideHead.Add(_emojiBubble);
        PersonProgressSlider.Add(PersonSliderFillObject);
        PersonProgressSlider.Updated += _ => PersonSliderFillObject.Width = PersonProgressSlider.Share * PersonProgressSlider.Width;
        PersonProgressSlider.Add(SliderFullParticleSystem);
        AnimationTriggerEffect = new PunchScaleEffect(PersonProgressSlider, 1.08f, duration: 0.4f);
        CollapsingFrame = new Clip("Collapse", 0.3f).Track(0, 0.3f, alpha => CompleteGlow.Alpha = alpha, 1, 0);
        var card = new Card(Gaps.XS)
        {
            Padding = new(Gaps.S, Gaps.S, Gaps.S, Gaps.M),
            Children =
            [
                _room,
                new Row(Gaps.S)
                {
                    Padding = new(Gaps.S, 0),
                    Children =
                    [
                        new Column { Grow = 1, Children = [_name, _occupation] },
                        new Column(Gaps.XS) { Align = Align.End, Children = [_raided, PersonProgressSlider] },
                    ],
                },
            ],
        };
        Button = Add(new Button { Children = [card, CompleteGlow] });
    }

    public HelpCityPersonItemConfig Config { get; private set; } = null!;
    public bool IsCompleted { get; private set; }

    /// Played with each step of help that the player sees arrive.
    public ITriggerEffect? AnimationTriggerEffect { get; init; }

    public LoadingBackgroundImage BackgroundImage => _room.Wall;
    public Image PersonImage => _room.Person;
    public ProgressSlider PersonProgressSlider { get; } = new() { Segmented = true, Height = 38, Width = 360 };
    public Node2D PersonSliderFillObject { get; } = new() { Anchor = Anchor.FillLeft, Width = 0 };
    public Particles SliderFullParticleSystem { get; } = new(Bursts.Firework with { Count = 40 }) { Anchor = Anchor.Center };

    public Node2D CompleteGlow { get; } = new GoldenFrame { Alpha = 0 };
    public Clip CollapsingFrame { get; }

    /// Of a list that is laid out for five steps, those that somebody with fewer goes through.
    public static float[] ForSteps(float[] values, int maximum) => maximum is >= 2 and <= 4 ? [.. values[..2], .. values[(7 - maximum)..]] : values;

    protected override void Resized()
    {
        base.Resized();
        var narrow = Area.Width < LocalRoom.Broad;
        (PersonProgressSlider.Width, PersonProgressSlider.Height) = narrow ? (Area.Width / 3, 28) : (360, 38);
        PersonProgressSlider.Active = Area.Width >= LeastForSteps;
        // Her name needs the room beside it, so the sign hangs on her bench.
        (_raided.Free, _raided.MinWidth) = (narrow, narrow ? SignWidth : 0);
    }

    /// Call it after the view has been bound to her balance.
    public void Init(HelpCityPersonItemConfig config)
    {
        Config = config;
        IsCompleted = false;
        if ((_visuals = config.FindVisuals()) is not { } visuals)
            return;
        _name.Text = config.Name;
        _occupation.Text = visuals.Occupation;
        _room.Init(visuals, config.MaxAmount);
        SetupProgress(EconomyManager.Current?.GetItem(config), 0);
    }

    /// A duration above zero lets the player see the step arrive.
    public void SetupProgress(IEconomyItem? item, float duration)
    {
        if (item == null || _visuals == null)
            return;
        var dust = ForSteps(DustBySteps, Config.MaxAmount);
        var step = Math.Clamp(item.Amount, 0, dust.Length - 1);
        var animated = duration > 0 && Shown;
        _shownSteps = item.Amount;
        IsCompleted |= item.Amount >= Config.MaxAmount;
        StopTweens();
        _room.Fill(item.Amount, animated);
        ShowRaid();
        if (animated)
        {
            Animate(item.Amount, IsCompleted ? 0 : dust[step], duration);
            _highlight.Radius = ForSteps(RadiusBySteps, Config.MaxAmount)[step];
            _highlight.Play();
            AnimationTriggerEffect?.Trigger();
            return;
        }
        PersonProgressSlider.Set(item.Amount, Config.MaxAmount);
        PersonProgressSlider.Tone = IsCompleted ? Hues.Gold : _visuals.Accent();
        CompleteGlow.Alpha = IsCompleted ? 1 : 0;
        _room.EffectAlpha = IsCompleted ? 0 : dust[step];
        _room.BlurColor = LocalRoom.Dust;
    }

    /// A raid and its repair change no balance, so the row has to be told.
    public void ShowRaid()
    {
        _raided.Active = Config.IsAttacked;
        _room.Say(Config.IsAttacked);
    }

    public Task ShowEmote(Func<EmojiView> emoji) => _emojiBubble.Show(emoji, EmoteSeconds);

    public Task HideEmote()
    {
        _emojiBubble.HideEmote();
        return Task.CompletedTask;
    }

    protected override void OnItemUpdated(IEconomyItem item, IItemFactory itemFactory)
    {
        base.OnItemUpdated(item, itemFactory);
        if (Alive && itemFactory == Config && Amount != _shownSteps)
            SetupProgress(Config.Create(Amount), UpdateSeconds);
    }

    protected override void Disappeared()
    {
        base.Disappeared();
        StopTweens(finish: true);
    }

    void Animate(int steps, float dust, float duration)
    {
        var slider = PersonProgressSlider;
        var soon = duration * 0.1f;
        if (IsCompleted)
            _tweens.Add(this.ColorTo(slider.Tone, Hues.Gold, SliderSeconds, tone => slider.Tone = tone, delay: soon));
        _tweens.Add(new(this, slider.Value, steps, SliderSeconds, value => slider.Value = value, Ease.InOutSine, soon));
        _tweens.Add(new(this, _room.EffectAlpha, dust, duration, alpha => _room.EffectAlpha = alpha, Ease.InOutSine));
        _tweens.Add(this.ColorTo(_room.BlurColor, Hues.Gold, duration * 0.7f, color => _room.BlurColor = color, Ease.InOutSine, soon));
        _tweens.Add(this.ColorTo(Hues.Gold, LocalRoom.Dust, duration * 0.7f, color => _room.BlurColor = color, Ease.InOutSine, duration));
    }

    void StopTweens(bool finish = false)
    {
        foreach (var tween in _tweens)
            if (finish)
                tween.Finish();
            else
                tween.Stop();
        _tweens.Clear();
    }
}
