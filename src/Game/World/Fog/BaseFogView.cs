namespace Pallmere.Game.World;

/// <summary>Covers what the player hasn't unveiled.</summary>
public abstract class BaseFogView : AbstractFogView
{
    /// <summary>When the stage's scenery stands.</summary>
    public abstract void Initialize();
}
