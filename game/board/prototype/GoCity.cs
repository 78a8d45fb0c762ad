/*
 * Moves the mock-up's camera, the city's background and the roll button together between two
 * views. Both directions go through `Swing`, which does nothing if the wanted view is already the
 * current one. The state changes as a swing begins, so `ToggleCamera` can turn back halfway. The
 * count of coins belongs to the run, not to one instance.
 */
using System.Runtime.CompilerServices;

namespace Wendlow;

/// Swings the mock-up's camera between the city and the board.
public sealed class GoCity : Node
{
    /// <summary>
    /// The box is a reference, so the setter of `CoinsAmount` changes the number that is kept and
    /// not a copy.
    /// </summary>
    static readonly PerRun<StrongBox<int>> Coins = new(() => new());

    const float BackgroundInCity = -4.25f, BackgroundSunk = 5;

    Tween[] _sequence = [];

    /// Where the roll button is bound for, so that a swing cut short does not leave it halfway.
    float? _rollButtonY;

    public enum CameraState
    {
        City,
        Board,
    }

    public static int CoinsAmount { get => Coins.Value.Value; set => Coins.Value.Value = value; }

    public CameraState CurrentCameraState { get; set; }
    public required Node3D GameCamera { get; init; }
    public required Node2D CityBackground { get; init; }
    public required Node2D RollButton { get; init; }
    public Vector3 CityCameraPosition { get; init; }
    public Vector3 CityCameraRotation { get; init; }
    public Vector3 BoardCameraPosition { get; init; }
    public Vector3 BoardCameraRotation { get; init; }
    public float CameraRotationDuration { get; init; } = 0.5f;
    public Label? JobText { get; init; }
    public Label? ProgressText { get; init; }
    public Node2D? JobProgressFiller { get; init; }
    public float JobProgressFillerMaxWidth { get; init; }
    public CityQuestion? Question { get; init; }

    public void ToggleCamera()
    {
        if (CurrentCameraState == CameraState.City)
            RotateToBoard();
        else
            RotateToCity();
    }

    /// <summary>
    /// Half the background's scaled height in world units, less 5: one that is 30 high goes to 30 /
    /// 2 - 5 = 10.
    /// </summary>
    public void RotateToBoard() => Swing(CameraState.Board, BoardCameraPosition, BoardCameraRotation,
        CityBackground.Height * CityBackground.Scale.Y / Canvas.PerWorldUnit / 2 - BackgroundSunk);

    public void RotateToCity() => Swing(CameraState.City, CityCameraPosition, CityCameraRotation, BackgroundInCity);

    void Swing(CameraState state, Vector3 position, Vector3 angles, float backgroundY)
    {
        if (CurrentCameraState == state)
            return;
        CurrentCameraState = state;
        // Old tweens would pull the same things the other way.
        foreach (var tween in _sequence)
            tween.Stop();
        // Mirrors the place the button was bound for, not the one it has reached. From 300 it goes
        // to -300; cut short at 120, it returns to 300, where mirroring its present place would
        // give -120.
        _rollButtonY = -(_rollButtonY ?? RollButton.Offset.Y);
        _sequence =
        [
            GameCamera.PositionTo(position, CameraRotationDuration, Ease.InOutSine),
            GameCamera.TurnTo(angles, CameraRotationDuration, Ease.InOutSine),
            RollButton.OffsetTo(RollButton.Offset with { Y = _rollButtonY.Value }, CameraRotationDuration, Ease.InOutSine),
            CityBackground.OffsetTo(CityBackground.Offset with { Y = backgroundY * Canvas.PerWorldUnit }, CameraRotationDuration, Ease.InOutSine),
        ];
    }
}
