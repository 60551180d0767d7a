namespace Pallmere.Shared.Audio;

/// <summary>What a sound is, and so how loud it plays and which sounds it replaces.</summary>
public enum AudioChannel
{
    Master = 0,
    Music = 1,
    Effects = 2,
    Ambient = 3,
    Ui = 4,

    /// <summary>Effects that are heard beside each other.</summary>
    HighPriority = 5,
}

public enum AudioBlendMode
{
    CrossFade = 0,
    FadeOutFadeIn = 1,
}
