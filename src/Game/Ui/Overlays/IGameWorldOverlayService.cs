namespace Pallmere.Game.Ui;

/// <summary>Shows bubbles and bars over world objects.</summary>
public interface IGameWorldOverlayService : IBaseService;
