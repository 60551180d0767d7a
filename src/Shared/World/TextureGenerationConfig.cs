namespace Pallmere.Shared.World;

/// <summary>How the picture of a model is taken.</summary>
public sealed class TextureGenerationConfig : ConfiguredAsset
{
    public int Width = 256;
    public int Height = 256;
    public float OutlineWidth = 12;
    public Color OutlineColor = Color.Black;
    public Vector3 ModelPosition;
    public Vector3 ModelRotation;
    public Vector3 ModelScale = Vector3.One;

    /// <summary>If this is above 0, the model is moved until this share of its height, measured from the top, fills the picture.</summary>
    public float FramedShare;

    public int AnimationActivity;
    public int AnimationVariant;
    public float AnimationTime;
}
