namespace Engine;

/// Plays clips on nodes, one at a time on each.
public static class Clips
{
    /// Replaces what plays on this node. Without a clip, or on a hidden node, nothing plays, and what is given back has ended.
    public static Tween Play(this Node node, Clip? clip)
    {
        node.StopClip();
        if (clip != null && !node.Shown)
            Log.Warning($"{node} is not shown, so the clip \"{clip.Name}\" does not play.");
        return clip == null || !node.Shown ? new Tween(node, 0, 0, 0, _ => { }) : new PlayingClip(node, clip);
    }

    public static bool Playing(this Node node, Clip? clip) =>
        RunningTweens.OfRun.Of<PlayingClip>(node).Any(playing => playing.Clip == clip);

    /// Stops what plays on this node and shows one moment of the clip.
    public static void Sample(this Node node, Clip? clip, float time)
    {
        node.StopClip();
        clip?.Apply(time);
    }

    /// Leaves the node as it looks now.
    public static void StopClip(this Node node)
    {
        foreach (var playing in RunningTweens.OfRun.Of<PlayingClip>(node))
            playing.Stop();
    }
}
