namespace Pallmere.Game.Ui;

/// <summary>Shows one tooltip at a time.</summary>
public interface ITooltipService : IBaseService
{
    /// <summary>Called when a tooltip has its data. From then on, the service watches for presses that close it.</summary>
    void RegisterTooltip(TooltipView view, EntityId referenceId);
}
