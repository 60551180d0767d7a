namespace Pallmere.Shared.Ui.ViewTypes;

/// <summary>The game's layers of screens. The wrapper of the UI service decides their order.</summary>
public enum LayerType
{
    Hud = 0,
    Screen = 1,
    PopUp = 2,
    Tooltip = 3,
    Feedback = 4,
    System = 5,
    PlayerControlLayer = 6,
    HudXpCurrency = 7,
    GameWorld = 8,
    GameWorldOverlay = 9,
    HudOverlay = 10,
    Tutorial = 11,
}
