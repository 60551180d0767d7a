namespace Pallmere.Engine.Sequences;

/// <summary>What a clip does. It keeps no state of a playback; its behaviour does.</summary>
public abstract class ClipAsset : ConfiguredAsset
{
    public const double DefaultDuration = 5;

    /// <summary>The duration of a clip that is placed without one.</summary>
    public virtual double NaturalDuration => DefaultDuration;

    public abstract ClipBehaviour CreateClipBehaviour(SequencePlayer player);
}
