using Tallymar;
using Wendlow;
using static Olvix.ButtonTemplate;

namespace Tests.Extensions;

public sealed class WidgetLookTests : IDisposable
{
    readonly GameLoop _loop = new();
    readonly Player _player;

    public WidgetLookTests() => _player = new(_loop);

    public void Dispose() => _loop.Dispose();

    [Fact]
    public void A_button_gets_its_own_colour_back_after_a_temporary_one()
    {
        var button = Scene.Current.Add(new PushButton());
        var template = button.Add(new ButtonTemplate(button) { CustomColor = Hues.Event });
        var own = new BoolStateChanger(new SetButtonColorStateSwitcher(button, template, ButtonColor.Green, ButtonColor.Custom));
        var warning = new BoolStateChanger(
            new SetButtonColorTemporarilyStateSwitcher(button, template, false, true) { TemporaryColor = ButtonColor.Custom, CustomColor = Hues.Mythic });
        own.SetStateAnimated(true, button);
        _player.Wait(0.5f);
        warning.SetStateAnimated(true, button);
        _player.Wait(0.5f);
        Assert.Equal((Hues.Mythic, true), (button.Tone, template.HasTemporaryColor()));
        warning.SetStateAnimated(false, button);
        _player.Wait(0.5f);
        Assert.Equal((Hues.Event, false), (button.Tone, template.HasTemporaryColor()));
    }

    [Fact]
    public void A_hidden_toggle_changes_its_look_without_an_effect()
    {
        var effects = 0;
        var mark = new Node2D();
        var toggle = Scene.Current.Add(new Toggle());
        toggle.Add(new ToggleEffects
        {
            StateSwitcher = new(new SetEnabledStateSwitcher(mark, false, true)),
            ToggleOnTriggerEffect = new(new EventTriggerEffect(() => effects++)),
            ToggleOffTriggerEffect = new(new EventTriggerEffect(() => effects++)),
        });
        toggle.On = true;
        Assert.Equal((true, 1), (mark.Active, effects));
        toggle.Active = false;
        toggle.On = false;
        Assert.Equal((false, 1), (mark.Active, effects));
    }

    [Fact]
    public void Fitters_follow_a_popup_of_a_usual_size_within_their_limits()
    {
        var content = Scene.Current.Add(new Node2D { Anchor = Anchor.Center });
        new PopupTemplate(content) { Size = PopupTemplate.PopupSize.Custom }.SetSize();
        var text = new Label();
        Scene.Current.Add(new TextMarginFitter(text, content) { Inverted = true });
        var frame = Scene.Current.Add(new NestedRectTransformSizeFitter { Target = content, SizeFitOffset = new(10), MinMaxSizeY = new(100, 800) });
        _player.Wait(0.1f);
        Assert.Equal((-950, new(960, 800)), (text.Margins.Left, frame.Size));
    }

    [Fact]
    public void A_title_names_its_item()
    {
        var header = new BigHeaderText();
        new BigTitleItemViewFeature(header).Init(new CurrencyItem(5, "Cash"), null!, new ItemVisualConfig { SingularName = "Pocket money" });
        Assert.Equal("Pocket money", header.Text);
    }

    [Fact]
    public void A_sign_on_the_map_faces_the_maps_camera()
    {
        var camera = Scene.Current.Add(new WorldMapCamera()).Find<Camera>()!;
        var sign = Scene.Current.Add(new WorldMapLookAtCamera());
        _player.Wait(0.1f);
        Assert.Equal(-1, Vector3.Dot(sign.Forward, camera.Forward), 0.001f);
    }

    [Theory]
    [InlineData(true, 255)]
    [InlineData(false, 0)]
    public void A_mirrored_frame_may_leave_the_middle_of_each_half_open(bool fillCenter, int middle)
    {
        var picture = Picture.Drawn(60, 60, canvas => canvas.Clear(SKColors.Red));
        var frame = Scene.Current.Add(new MirroredImage { Picture = picture, Slice = 20, FillCenter = fillCenter, Anchor = Anchor.Center, Size = new(200) });
        _loop.Step();
        using var pixels = new SKBitmap(200, 200);
        using var canvas = new SKCanvas(pixels);
        canvas.Clear();
        frame.DrawTo(canvas);
        Assert.Equal([255, middle, middle], new[] { 4, 50, 150 }.Select(x => (int)pixels.GetPixel(x, 100).Alpha));
    }

    [Fact]
    public void A_badge_pulses_again_and_again_in_its_colour()
    {
        var face = Scene.Current.Add(new Image());
        face.Add(new NotificationTemplate { ContentTransform = face, FaceImages = [new(face, -70)], Color = NotificationTemplate.TemplateColor.Green });
        Assert.Equal(new SKColor(0, (byte)(Hues.Go.Green - 70), (byte)(Hues.Go.Blue - 70)), face.Tint);
        for (var pulse = 0; pulse < 3; pulse++)
        {
            var since = _loop.Time;
            _loop.StepUntil(() => face.Scale.X > 1);
            // It rests for five to ten seconds.
            Assert.InRange(_loop.Time - since, 4.9, 10.1);
            _player.Wait(0.6f);
        }
    }

    [Theory]
    [InlineData(300, 200, 0, 200)]
    [InlineData(300, 500, 0, 300)]
    [InlineData(300, -1, 0, 300)]
    [InlineData(300, 200, 150, 150)]
    [InlineData(0, 200, 0, 200)]
    [InlineData(0, 0, 0, 77)]
    public void A_height_keeps_below_its_cap(float reference, float wanted, float cap, float height)
    {
        var target = new Node2D { Height = 77 };
        var feature = new SetRectTransformHeightCappedByReferenceVec2(target, reference == 0 ? null : new() { Height = reference }, new Vector2(wanted, cap));
        new BoolStateChanger(feature).SetState(true);
        Assert.Equal(height, target.Height);
    }

    [Fact]
    public void A_prepared_motion_plays_forth_and_back_when_the_state_has_changed()
    {
        var node = Scene.Current.Add(new Node2D());
        var look = new BoolStateChanger(new DOTweenAnimationStateSwitcher(new(node, 1, way => node.Angle = 90 * way), false, true));
        look.SetStateAnimated(true, node);
        _player.Wait(0.25f);
        Assert.Equal(0, node.Angle);
        _player.Wait(1.2f);
        Assert.Equal(90, node.Angle, 0.01f);
        look.SetState(false);
        _player.Wait(1.1f);
        Assert.Equal(0, node.Angle, 0.01f);
    }

    [Fact]
    public void Quick_taps_leave_a_squeezed_button_as_large_as_it_was()
    {
        var clicks = 0;
        var button = Scene.Current.Add(new SimpleButton());
        button.OnClick += () => clicks++;
        _loop.Step();
        for (var i = 0; i < 3; i++)
            _player.Tap(button);
        _player.Wait(0.5f);
        Assert.Equal((3, Vector2.One), (clicks, button.Scale));
    }

    [Fact]
    public void A_pulse_is_felt_unless_the_player_has_switched_it_off()
    {
        var hand = new Hand();
        HapticFeedback.Device = hand;
        new HapticsTriggerEffect(HapticType.Success).Trigger();
        Preferences.Device.Set("HapticFeedbackEnabled", 0);
        HapticFeedback.Impact(HapticType.Failure);
        Assert.Equal([HapticType.Success], hand);
    }

    [Fact]
    public void A_picture_stays_until_the_next_one_has_come_and_all_are_given_back()
    {
        using var png = Picture.Drawn(4, 4, _ => { }).Face.Encode();
        using var server = new SmallServer("200 OK", png.ToArray());
        var cache = new BackgroundImageCache(cacheLocally: false);
        var view = Scene.Current.Add(new OverlappingLoadableBackgroundImage());
        var model = Scene.Current.Add(new Model());
        Picture?[] Held() => [cache.GetSprite(server.Address + "a"), cache.GetSprite(server.Address + "b")];
        view.Load(cache, server.Address + "a");
        _loop.StepUntil(() => Held()[0] != null);
        view.Load(cache, server.Address + "b");
        model.Add(new LoadingBackgroundMeshRenderer(model)).Init(cache, server.Address + "b");
        Assert.True(view.FindAll<Image>().Last() is { Alpha: 1, Picture.Alive: true });
        _loop.StepUntil(() => Held()[1] != null);
        _player.Wait(0.5f);
        Assert.Equal([null, view.Find<Image>()!.Picture!], Held());
        Assert.NotNull(model.Texture);
        view.Active = model.Active = false;
        Assert.Equal([null, null], Held());
    }

    sealed class Hand : List<HapticType>, IHapticDevice
    {
        public void Prepare() { }

        public void Play(HapticType type) => Add(type);

        public void Release() { }
    }
}
