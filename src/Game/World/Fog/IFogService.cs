namespace Pallmere.Game.World;

/// <summary>Lets the fog roll away from the areas that are discovered.</summary>
public interface IFogService : IBaseService;
