namespace Pallmere.Game.World;

/// <summary>Paints the ground under world objects.</summary>
public interface ISplatmapPatchService : IBaseService;
