using Wendlow;

namespace Tests.Home;

public sealed class HUDButtonTests : IDisposable
{
    readonly GameLoop _loop = new();

    public void Dispose() => _loop.Dispose();

    [Fact]
    public void It_counts_down_to_the_end_and_its_badge_is_right_when_it_is_tapped()
    {
        var button = Scene.Current.Add(new Race { Anchor = Anchor.Center });
        var clicked = 0;
        button.RegisterCallback(view => clicked += view == button ? 1 : 100);
        Assert.Null(button.TypeName);
        button.Init(new FeatureContentTuple(new Weekend(), new Prizes()));
        _loop.Step();
        Assert.Equal("Race", button.TypeName);
        Assert.Equal("2h 0m", button.Find<TimerText>()!.Text);

        new Player(_loop).Tap(button.Button);
        Assert.Equal(("3", 1), (button.Button.Badge.Text, clicked));
        button.UnregisterCallback();
        new Player(_loop).Tap(button.Button);
        Assert.Equal(1, clicked);
    }

    sealed class Race() : HUDButton(Picture.Shipped("racing-car"), Hues.Event)
    {
        public override void UpdateNotification() => Button.Badge.SetNotification(3);
    }

    sealed class Prizes : IFeatureContent
    {
        public string ContentId => "race-1";
        public string TypeName => "Race";
        public bool IsUnlocked => true;
    }

    sealed class Weekend : IFeature, IPeriodConfig
    {
        public string TypeName => "Race";
        public bool IsEnabled => true;
        public bool GetConditionsEvaluation() => true;
        public bool IsActive(DateTime time) => true;
        public DateTime StartTime(DateTime referenceTime) => referenceTime;
        public DateTime EndTime(DateTime referenceTime) => referenceTime.AddHours(2).AddSeconds(20);
        public DateTime? GetNextStartTime(DateTime currentTime) => null;
    }
}
