namespace Wendlow;

/// How the locals say thank you.
partial class HelpCityTabView
{
    const int Orbs = 5;

    static readonly Curve RewardTrailCurve = new(new(0, 0), new(1, 1, In: 2));

    static readonly Func<EmojiView>[] Emotes = Emojis("beaming-face-with-smiling-eyes", "partying-face", "clapping-hands", "grinning-face");
    static readonly Func<EmojiView>[] SadEmotes = Emojis("loudly-crying-face", "angry-face");

    readonly AnimatedCheckmark _checkmark = new();
    readonly BoolStateChanger _showAddedLocalEventTokens;
    readonly Label _addedLocalEventTokensText = new() { Style = Fonts.Prize };
    Routine? _tokensRoutine;
    Tween? _bounce;
    int _addedLocalEventTokens;
    bool _canShowEmotes = true;

    public ItemViewPool<PowerOrbView> PowerOrbViewPool { get; }

    public static Func<EmojiView> GetRandomEmoji(IReadOnlyList<Func<EmojiView>> emotes) => Game.Chance.Pick(emotes);

    public async Task DoCompletedAnimation(HelpCityItemView from)
    {
        _checkmark.WorldPosition = from.WorldPosition;
        await (Shown ? _checkmark.ShowAndCollapseIntoAnOrbOfPower() : Task.CompletedTask);
        from.SliderFullParticleSystem.Play();
        if (from.IsCompleted)
            from.CompleteGlow.FadeTo(1, 0.2f);
        await Game.Seconds(0.8f, Game.RunToken);
    }

    public async Task DoPowerOrbs(Node2D from, bool completed)
    {
        BounceSlider();
        for (var i = 0; i < Orbs; i++)
        {
            SpawnOrbs(from, completed).Forget();
            await Game.Seconds(0.05f, Game.RunToken);
        }
        await Game.Seconds(1, Game.RunToken);
    }

    public async Task SpawnOrbs(Node2D from, bool completed)
    {
        var orb = PowerOrbViewPool.GetNewItemView();
        orb.SetColor(completed);
        orb.LayoutNow();
        orb.WorldPosition = from.WorldPosition + new Vector3(Game.Chance.InDisc(0.1f), 0);
        orb.CG.Alpha = 1;
        orb.Scale = Vector2.One;
        orb.Punch(0.4f, 0.5f);
        await Game.Seconds(0.1f, Game.RunToken);
        MoveOrb(orb, from, TicketSlider, () =>
        {
            orb.CG.Alpha = 0;
            PowerOrbViewPool.GiveBack(orb);
        }, 0.7f);
    }

    /// Each orb swerves towards a point of its own before it finds the target.
    public void MoveOrb(PowerOrbView orb, Node2D startTransform, Node2D targetTransform, Action callback, float totalTime)
    {
        var start = startTransform.WorldPosition;
        var control = new Vector3(Game.Chance.InDisc(3), 0);
        void Place(float t)
        {
            var goal = Vector3.Lerp(control, targetTransform.WorldPosition, Math.Clamp(RewardTrailCurve.At(t), 0, 1));
            orb.WorldPosition = Vector3.Lerp(start, goal, t);
        }

        new Tween(orb, 0, 1, totalTime, Place, Ease.Linear).Then(callback);
    }

    /// For when she leaves the page: what is still in the air would be seen over the next one. There the home screen lets the points fly once more.
    public void HideFlights()
    {
        foreach (var flight in (Node2D[])[.. FindAll<FlightView>(), .. FindAll<PowerOrbView>()])
            flight.Alpha = 0;
    }

    /// One at a time on the whole page: what another local feels meanwhile is not shown.
    public async Task ShowEmojiReaction(HelpCityItemView personItemView, bool sad)
    {
        if (!_canShowEmotes)
            return;
        _canShowEmotes = false;
        try
        {
            await personItemView.ShowEmote(GetRandomEmoji(sad ? SadEmotes : Emotes));
        }
        finally
        {
            _canShowEmotes = true;
        }
    }

    public Task HideEmojiReaction(HelpCityItemView personItemView) => personItemView.HideEmote();

    /// Stock: tokens that come in quick succession are counted up.
    public void ShowAddedLocalEventTokens()
    {
        _tokensRoutine?.Stop();
        _tokensRoutine = Run(async token =>
        {
            _addedLocalEventTokensText.Text = $"+{++_addedLocalEventTokens}";
            _showAddedLocalEventTokens.SetStateAnimated(true, this);
            await Game.Seconds(1.5f, token);
            _showAddedLocalEventTokens.SetStateAnimated(false, this);
            await Game.Seconds(1.5f, token);
            _addedLocalEventTokens = 0;
        });
    }

    static Func<EmojiView>[] Emojis(params string[] pictures) => [.. pictures.Select(picture => (Func<EmojiView>)(() => new(picture)))];

    /// When the orbs land. While more thanks follow at once, the bar keeps still.
    void BounceSlider()
    {
        _bounce?.Stop();
        TicketSlider.Scale = Vector2.One;
        _bounce = new Tween(this, 0, MathF.PI, 0.1f, angle => TicketSlider.Scale = new(1 + 0.02f * MathF.Sin(angle)), Ease.Linear, delay: 1).Loop(3);
    }
}
