namespace Wendlow;

/// Finds places in the boxes over the map in which geese and balloons stay.
static class AirSpace
{
    public static Vector3 Anywhere(Vector3 center, Vector3 size) => center + size * new Vector3(Draw(), Draw(), Draw());

    static float Draw() => Game.Chance.Float(-0.5f, 0.5f);
}
