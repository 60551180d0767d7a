namespace Pallmere.Shared.Audio;

/// <summary>The purpose of a sound, which decides how loud it plays and which sounds it replaces.</summary>
public enum AudioChannel
{
    Master = 0,
    Music = 1,
    Effects = 2,
    Ambient = 3,
    Ui = 4,

    /// <summary>Effects that may be heard together.</summary>
    HighPriority = 5,
}

public enum AudioBlendMode
{
    CrossFade = 0,
    FadeOutFadeIn = 1,
}
