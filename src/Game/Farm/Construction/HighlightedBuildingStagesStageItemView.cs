/*
 * Adds a highlighted background to a stage item. Ending the highlight picks the background from
 * the current state again.
 */
namespace Pallmere.Game.Farm;

public sealed class HighlightedBuildingStagesStageItemView : BuildingStagesStageItemView
{
    public PanelStyle HighlightedBackground = null!;

    public void ShowHighlight(bool show) =>
        Background.Style = show ? HighlightedBackground : CurrentState == StageState.Current ? ActiveBackground : InactiveBackground;
}
