namespace Pallmere.Game.Ui;

/// <summary>
/// Draws particles between the elements of a screen. Their picture may consist of several frames, ordered like the words on a page.
/// </summary>
public abstract class UIParticleSystem : ParticleGraphic
{
    public int TilesAcross = 1;
    public int TilesDown = 1;

    /// <summary>How often a particle shows all frames during its life.</summary>
    public int CycleCount = 1;

    /// <summary>The row of the picture whose frames are used, or null for all rows.</summary>
    public int? Row;

    public bool Initialize() => System != null;

    public Rect FrameAt(float age)
    {
        var share = age * CycleCount % 1;
        var frames = TilesAcross * TilesDown;
        var frame = (Row is { } row ? (int)(share * TilesAcross) + row * TilesAcross : (int)(share * frames)) % frames;
        var size = Vector2.One / new Vector2(TilesAcross, TilesDown);
        return new Rect(size * new Vector2(frame % TilesAcross, TilesDown - 1 - frame / TilesAcross), size);
    }

    protected override Rect PartOf(in Particle particle) => FrameAt(particle.Age);

    protected override void OnCreated() => Enabled = Initialize();
}

[Spare]
public sealed class GameUiParticleSystem : UIParticleSystem;
