namespace Wendlow;

/// One of the questions that a raider may get wrong before she is sent home.
public sealed class AttackChance : Node2D
{
    const float Breaking = 1.5f;

    readonly Image _heart = new(Icons.Favourite) { DieCut = true, Solid = false };
    readonly BoolStateChanger _usedStateChanger;

    public AttackChance()
    {
        Size = new(84);
        Children = [_heart];
        _usedStateChanger = new(new SetCanvasGroupAlphaStateSwitcher(_heart, 1, 0.45f));
    }

    public async Task SetUsed()
    {
        _heart.Picture = Picture.Shipped("broken-heart");
        _heart.Punch(0.6f, 0.6f);
        await Game.Seconds(Breaking);
        _usedStateChanger.SetState(true);
    }

    public void Reset()
    {
        _heart.Picture = Icons.Favourite;
        _usedStateChanger.SetState(false);
    }
}
