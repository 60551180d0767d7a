namespace Pallmere.Game.Hud;

/// <summary>The HUD for one type of stage. Its chart runs as long as the player is on such a stage.</summary>
public interface IStageUiHudState : IStateChartSetup
{
    void PreloadUiWithActivity(IStateChartDoActivity activity);

    void HideAll();
}
