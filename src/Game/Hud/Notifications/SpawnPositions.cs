namespace Pallmere.Game.Hud;

public enum SpawnPositions
{
    Left = 0,
    Top = 1,
    Right = 2,
    Bottom = 3,
    Center = 4,
    WorldSpacePosition = 5,
    ScreenSpacePosition = 6,
}
