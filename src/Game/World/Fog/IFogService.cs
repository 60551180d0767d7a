namespace Pallmere.Game.World;

/// <summary>Removes the fog from areas that are discovered.</summary>
public interface IFogService : IBaseService;
