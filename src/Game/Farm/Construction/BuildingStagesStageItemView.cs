/*
 * Draws a step from its index and the index of the current step. SetData derives the state from
 * the two and sets background, colour and tick to match; SetGiftIcon is independent of it.
 */
namespace Pallmere.Game.Farm;

/// <summary>One step of a building site, with its number or, if it is complete, a check mark.</summary>
public class BuildingStagesStageItemView : Component
{
    [UiRef(Own = true)] public Panel Background = null!;
    [UiRef] public LocalizedMeshText LocalizedText = null!;
    [UiRef] public Label Text = null!;
    [UiRef] public SceneObject Tick = null!;
    [UiRef] public SceneObject GiftIcon = null!;

    public PanelStyle ActiveBackground = null!;
    public PanelStyle InactiveBackground = null!;
    public Color CurrentStageTextColor;
    public Color UpcomingStageTextColor;

    public enum StageState
    {
        Complete = 0,
        Current = 1,
        Upcoming = 2,
    }

    public StageState CurrentState { get; private set; }

    public int BuildingStepIndex { get; private set; }

    public void SetData(int stage, int currentStage)
    {
        BuildingStepIndex = stage;
        // With currentStage = 2, stages 0 and 1 are complete, 2 is current and 3 is upcoming. If
        // currentStage equals the number of steps, all are complete.
        CurrentState = stage < currentStage ? StageState.Complete : stage == currentStage ? StageState.Current : StageState.Upcoming;
        Background.Style = CurrentState == StageState.Current ? ActiveBackground : InactiveBackground;
        Tick.ActiveSelf = CurrentState == StageState.Complete;
        // The number and the tick take turns, so exactly one of them is active.
        Text.SceneObject.ActiveSelf = !Tick.ActiveSelf;
        Text.Color = CurrentState == StageState.Current ? CurrentStageTextColor : UpcomingStageTextColor;
        // Indexes start at 0, but players see steps from 1.
        LocalizedText.Set("ui.construction.step", [stage + 1]);
    }

    public void SetGiftIcon(bool show) => GiftIcon.ActiveSelf = show;
}
