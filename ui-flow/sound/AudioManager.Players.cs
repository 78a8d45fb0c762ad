using System.Diagnostics.CodeAnalysis;

namespace Vistrel;

/// Finds sounds, and the players that hold them. A sound is found however its name is written, a player only by the exact one.
partial class AudioManager
{
    public bool GetAudioObject(string audioObjectName, [NotNullWhen(true)] out AudioObject? audioObject)
    {
        audioObject = _config?.AudioObjects.FirstOrDefault(it => it.TypeName.Equals(audioObjectName, StringComparison.OrdinalIgnoreCase));
        if (audioObject == null)
            Log.Error($"No audio object with name {audioObjectName} was found!\nPlease ensure that the name is correct on both ends");
        return audioObject != null;
    }

    /// Of several, the one that began first.
    public bool GetAudioObjectItemView(string? audioObjectName, [NotNullWhen(true)] out AudioObjectItemView? audioObjectItemView)
    {
        audioObjectItemView = GetAudioObjectItemViews(audioObjectName, out var players) ? players[0] : null;
        return audioObjectItemView != null;
    }

    public bool GetAudioObjectItemViews(string? audioObjectName, out IReadOnlyList<AudioObjectItemView> audioObjectItemViews) =>
        GetPlayers(player => player.ActiveAudioObjectName, audioObjectName, out audioObjectItemViews);

    public bool GetMixerAudioObjectItemViews(string mixerGroup, out IReadOnlyList<AudioObjectItemView> audioObjectItemViews) =>
        GetPlayers(player => player.ActiveAudioObjectMixerGroup, mixerGroup, out audioObjectItemViews);

    bool GetPlayers(Func<AudioObjectItemView, string> mark, string? wanted, out IReadOnlyList<AudioObjectItemView> players)
    {
        players = string.IsNullOrEmpty(wanted) ? [] : [.. _players.GetItemViews().Where(player => mark(player) == wanted)];
        return players.Count > 0;
    }

    AudioObjectItemView? PlayerOf(string? name) => !string.IsNullOrEmpty(name) && Initialized && GetAudioObjectItemView(name, out var player) ? player : null;

    IReadOnlyList<AudioObjectItemView> PlayersIn(string group) => Initialized && GetMixerAudioObjectItemViews(group, out var players) ? players : [];
}
