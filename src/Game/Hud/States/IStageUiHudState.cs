namespace Pallmere.Game.Hud;

/// <summary>The HUD of one type of stage. Its chart runs as long as such a stage is played.</summary>
public interface IStageUiHudState : IStateChartSetup
{
    void PreloadUiWithActivity(IStateChartDoActivity activity);

    void HideAll();
}
