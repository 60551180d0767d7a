namespace Pallmere.Game.World;

/// <summary>Makes small movements that let a standing body look alive. Each body has its own rhythm.</summary>
public sealed class Gestures : Component, IUpdate
{
    private (Transform Part, Quaternion Idle)[] _parts = [];
    private float _start;

    public required IReadOnlyList<Gesture> Moves { get; init; }

    protected override void OnCreated()
    {
        _start = Noise.Hash(InstanceId, 7) % 1000 / 10f;
        _parts = [.. Moves.Select(move => SceneObject.Find(move.Part)?.Transform
            ?? throw new InvalidOperationException($"\"{SceneObject.Name}\" has no part \"{move.Part}\"."))
            .Select(static part => (part, part.LocalRotation))];
    }

    public void Update()
    {
        var time = (float)Time.Now + _start;
        for (var i = 0; i < _parts.Length; i++)
        {
            var move = Moves[i];
            _parts[i].Part.LocalRotation = Rotation.Euler(move.Degrees * Swing(time / move.Seconds, move.Rest)) * _parts[i].Idle;
        }
    }

    /// <summary>
    /// Returns the current angle as a share of the gesture. Without a rest the part swings to both sides; with one it moves out and back
    /// and then pauses.
    /// </summary>
    private static float Swing(float beat, float rest)
    {
        if (rest <= 0)
            return MathF.Sin(beat * MathF.Tau);
        var share = (beat - MathF.Floor(beat)) / (1 - rest);
        return share >= 1 ? 0 : MathF.Sin(share * MathF.PI);
    }
}
