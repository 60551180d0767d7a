namespace Pallmere.Game.Ui;

/// <summary>Shows one tooltip at a time.</summary>
public interface ITooltipService : IBaseService
{
    /// <summary>For the tooltip that has got its data: from now on the player's presses are watched.</summary>
    void RegisterTooltip(TooltipView view, EntityId referenceId);
}
