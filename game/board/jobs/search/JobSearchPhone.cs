/*
 * Puts together the telephone's picture, sounds and clips, and leaves the playing to its caller.
 * That one plays `Ring` for a round of rattling, and on an answer stops `Ringing`, plays
 * `Answering` and the `Answer` clip, and changes the label with `SetAnswered`.
 */
namespace Wendlow;

/// The telephone of the job search: it rattles until it is answered.
public sealed class JobSearchPhone : Node2D
{
    readonly Image _telephone = new(Picture.Shipped("telephone")) { DieCut = true, Solid = false, Anchor = Anchor.Center, Size = new(320) };
    readonly Label _state = new() { Style = Fonts.Label, Align = Align.Center, Anchor = Anchor.FillBottom };

    public JobSearchPhone()
    {
        Size = new(700, 490);
        CallButton.Add(_telephone);
        Children = [Halo, CallButton, _state, Ringing, Answering];
        // The sine runs through nine swings in 0.9 seconds, 9 degrees to either side, and ends at
        // 0. The sound starts with the clip, at 0.01.
        Ring = new Clip("Ring", 0.9f)
            .Call(0.01f, PlayRingingSound)
            .Track(0, 0.9f, time => _telephone.Angle = 9 * MathF.Sin(time), 0, 9 * MathF.Tau, Ease.Linear);
        // Starts tilted at -12 degrees and springs upright, whatever angle a broken-off `Ring`
        // left.
        Answer = new Clip("Answer", 0.4f).Track(0, 0.4f, angle => _telephone.Angle = angle, -12, 0, Ease.OutBack);
    }

    public Clip Ring { get; }
    public Clip Answer { get; }
    public Voice Ringing { get; } = new() { Sound = Sound.Shipped("PhoneRing"), Group = AudioConfigList.Effects };
    public Voice Answering { get; } = new() { Sound = Sound.Shipped("PhoneAnswer"), Group = AudioConfigList.Effects };
    public Node2D Halo { get; } = new Hollow { Anchor = Anchor.Top, Size = new(420), Radius = 210 };

    /// The call is taken for her, so the pointer passes it by.
    public Button CallButton { get; } = new() { Anchor = Anchor.Top, Size = new(420), Touchable = false };

    public void PlayRingingSound() => Ringing.Play();

    public void SetAnswered(bool answered) => _state.Text = Terms.Get(answered ? "Jobs/Answered" : "Jobs/Ringing");
}
