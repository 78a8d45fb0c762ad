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

    /// Like `Play`, but whatever the clip shifts, scales, turns or fades comes over from where it is now, within `seconds`.
    /// So does any other value whose setter it shares with the `earlier` clip.
    public static Tween CrossFade(this Node node, Clip? clip, float seconds, Clip? earlier = null)
    {
        if (clip == null || seconds <= 0 || !node.Shown)
            return node.Play(clip);
        var left = earlier?.ValuesOnScreen() ?? [];
        var before = node.FindAll<Node>().ToDictionary(part => part, Pose.Of);
        HashSet<Node> moved = [];
        // Three moments of the clip show which parts it moves.
        foreach (var time in (ReadOnlySpan<float>)[clip.Length, seconds / 2, 0])
        {
            clip.Apply(time);
            moved.UnionWith(before.Keys.Where(part => Pose.Of(part) != before[part]));
        }
        var playing = node.Play(clip);
        void Blend(float way)
        {
            if (!playing.Running)
                return;
            clip.Apply(playing.Progress * clip.Length);
            var goals = moved.ToDictionary(part => part, Pose.Of);
            clip.LeadOver(left, way);
            // Some of these values belong to poses, which were read from the nodes themselves and so have the last word.
            foreach (var (part, goal) in goals)
                before[part].LeadOver(part, goal, way);
        }
        Blend(0);
        _ = new Tween(node, 0, 1, Math.Min(seconds, clip.Length), Blend, Ease.Linear);
        return playing.Then(() => clip.Apply(clip.Length));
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
