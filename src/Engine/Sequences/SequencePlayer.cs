namespace Pallmere.Engine.Sequences;

public enum TimeUpdateMode
{
    GameTime,

    /// <summary>Code sets the time and calls for each evaluation.</summary>
    Manual,
}

/// <summary>Plays a sequence. Clips that end are paused before others are processed, both in the order of tracks and clips.</summary>
public sealed class SequencePlayer : Component, IUpdate
{
    private List<Playing>? _playback;
    private double _end;

    /// <summary>Raised when the playback has ended or was stopped.</summary>
    public event Action? Stopped;

    public required SequenceAsset Sequence { get; init; }

    public TimeUpdateMode UpdateMode { get; set; }

    public bool PlaysOnStart { get; init; }

    /// <summary>The objects that the clips of each track act on.</summary>
    public Dictionary<SequenceTrack, object> Bindings { get; } = [];

    public double Time { get; set; }

    public double Duration => Sequence.Duration;

    public bool IsPlaying { get; private set; }

    public void Play()
    {
        Prepare();
        IsPlaying = true;
    }

    /// <summary>Ends the playback and rewinds. The next playback gets new behaviours.</summary>
    public void Stop()
    {
        var wasPlaying = IsPlaying;
        IsPlaying = false;
        Time = 0;
        EndPlayback();
        if (wasPlaying)
            Stopped?.Invoke();
    }

    public void Evaluate() => Evaluate(since: Time);

    public void Update()
    {
        if (!IsPlaying || UpdateMode == TimeUpdateMode.Manual)
            return;
        var since = Time;
        Time += Engine.Time.Delta;
        Evaluate(since);
        if (IsPlaying && since >= _end)
            Stop();
    }

    protected override void OnStarted()
    {
        if (PlaysOnStart)
            Play();
    }

    protected override void OnDestroyed() => EndPlayback();

    private List<Playing> Prepare()
    {
        if (_playback != null)
            return _playback;
        _end = Duration;
        return _playback =
        [
            .. Sequence.Tracks.SelectMany(track =>
                track.Clips.Select(clip => new Playing(track, clip, clip.Asset.CreateClipBehaviour(this)))),
        ];
    }

    /// <summary>A clip that lies wholly between two frames is still processed once.</summary>
    private void Evaluate(double since)
    {
        var playback = Prepare();
        var now = Time;
        foreach (var playing in playback)
        {
            if (_playback == playback && !IsDue(playing.Clip))
                playing.Pause();
        }

        foreach (var playing in playback)
        {
            if (_playback == playback && IsDue(playing.Clip))
                playing.Process(now, Bindings.GetValueOrDefault(playing.Track));
        }

        bool IsDue(SequenceClip clip) => clip.Start <= now && (now < clip.End || since <= clip.Start && since < now);
    }

    private void EndPlayback()
    {
        var playback = _playback ?? [];
        _playback = null;
        playback.ForEach(static playing => playing.Pause());
        playback.ForEach(static playing => playing.Behaviour.OnClipDestroyed());
    }

    private sealed record Playing(SequenceTrack Track, SequenceClip Clip, ClipBehaviour Behaviour)
    {
        private bool _isActive;

        public void Process(double time, object? trackData)
        {
            _isActive = true;
            Behaviour.ClipTime = Math.Min(time - Clip.Start, Clip.Duration);
            Behaviour.ProcessClipFrame(trackData);
        }

        public void Pause()
        {
            if (!_isActive)
                return;
            _isActive = false;
            Behaviour.OnClipPaused();
        }
    }
}
