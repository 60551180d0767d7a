namespace Pallmere.Game.Player;

/// <summary>Knows whether there is news to read.</summary>
public interface IAnnouncementIconService : IBaseService;
