namespace Pallmere.Game.Hud;

/// <summary>The HUD of the farm. It has landmarks too, but the game begins on the farm and not at the workbench.</summary>
public sealed class HomeStageUiHudState : VisualProgressionStageUiHudState
{
    protected override bool OpensOnMergeBoard => false;
}
