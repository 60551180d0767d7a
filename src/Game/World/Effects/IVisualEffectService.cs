namespace Pallmere.Game.World;

/// <summary>Plays effects in the world.</summary>
public interface IVisualEffectService : IBaseService;
