namespace Pallmere.Game.World;

/// <summary>Keeps the ground that people can walk on up to date.</summary>
public interface INavMeshBuilderService : IBaseService;
