namespace Pallmere.Game.Ui;

/// <summary>Shows one tooltip at a time.</summary>
public interface ITooltipService : IBaseService;
