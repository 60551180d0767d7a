namespace Pallmere.Game.World;

/// <summary>Covers what isn't unveiled yet.</summary>
public interface IFogService : IBaseService;
