namespace Pallmere.Game.Ui;

/// <summary>Particles between the elements of a screen. Their picture may be a sheet of frames, read like a page.</summary>
public abstract class UIParticleSystem : ParticleGraphic
{
    public int TilesAcross = 1;
    public int TilesDown = 1;

    /// <summary>How often a particle runs through the frames in its life.</summary>
    public int CycleCount = 1;

    /// <summary>Only this row's frames; none takes the whole sheet.</summary>
    public int? Row;

    public bool Initialize() => System != null;

    public Rect FrameAt(float age)
    {
        var (share, frames) = (age * CycleCount % 1, TilesAcross * TilesDown);
        var frame = (Row is { } row ? (int)(share * TilesAcross) + row * TilesAcross : (int)(share * frames)) % frames;
        var size = Vector2.One / new Vector2(TilesAcross, TilesDown);
        return new Rect(size * new Vector2(frame % TilesAcross, TilesDown - 1 - frame / TilesAcross), size);
    }

    protected override Rect PartOf(in Particle particle) => FrameAt(particle.Age);

    protected override void OnCreated() => Enabled = Initialize();
}

[Spare]
public sealed class GameUiParticleSystem : UIParticleSystem;
