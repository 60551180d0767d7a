namespace Pallmere.Game.Ui;

/// <summary>Chooses the tooltip screen and its data for the things of the game.</summary>
public interface IPallmereTooltipService
{
    void SetupTooltipSourceForReward(ZoneTypeNames.Key reward, TooltipSource source);
}
