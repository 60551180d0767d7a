namespace Pallmere.Game.World;

/// <summary>One part of a body turns to and fro about its joint.</summary>
/// <param name="Part">The name of the part's object.</param>
/// <param name="Degrees">How far it turns about each axis.</param>
/// <param name="Seconds">For one turn there and back.</param>
/// <param name="Rest">The share of time, 0 to 1, in which the part keeps still.</param>
public readonly record struct Gesture(string Part, Vector3 Degrees, float Seconds, float Rest = 0);

/// <summary>Small movements that make a standing body look alive. Each body has its own beat.</summary>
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

    /// <summary>Without a rest a plain swing to both sides; with one, a movement out and back and then a pause.</summary>
    private static float Swing(float beat, float rest)
    {
        if (rest <= 0)
            return MathF.Sin(beat * MathF.Tau);
        var share = (beat - MathF.Floor(beat)) / (1 - rest);
        return share >= 1 ? 0 : MathF.Sin(share * MathF.PI);
    }
}
