namespace Pallmere.Game.Story;

/// <summary>Points at elements of the screens.</summary>
public interface IUIHighlightService : IBaseService;
