namespace Pallmere.Content.Art;

/// <summary>A surface that is lit from above, with its lower side.</summary>
internal sealed record Tone(Color Top, Color Bottom, Color Lip)
{
    public Tone(uint top, uint bottom, uint lip) : this(Color.FromRgb(top), Color.FromRgb(bottom), Color.FromRgb(lip)) { }

    public ColorRun Face => new(Top, Bottom);
}
