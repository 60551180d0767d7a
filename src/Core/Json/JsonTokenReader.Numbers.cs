using System.Globalization;
using System.Runtime.CompilerServices;

namespace Pallmere.Core.Json;

public ref partial struct JsonTokenReader
{
    private const ulong LargestExactInteger = 1ul << 53;

    /// <summary>The bits of a double that a float drops, and their value half-way between two floats.</summary>
    private const ulong FloatRemainder = 0x1FFF_FFFF, HalfFloat = 0x1000_0000;

    private static ReadOnlySpan<double> ExactPowersOfTen =>
    [
        1e0, 1e1, 1e2, 1e3, 1e4, 1e5, 1e6, 1e7, 1e8, 1e9, 1e10, 1e11, 1e12, 1e13, 1e14, 1e15, 1e16, 1e17, 1e18, 1e19, 1e20, 1e21, 1e22,
    ];

    public sbyte ReadSByte() => (sbyte)ReadSigned((ulong)sbyte.MaxValue);

    public short ReadInt16() => (short)ReadSigned((ulong)short.MaxValue);

    public int ReadInt32() => (int)ReadSigned(int.MaxValue);

    public long ReadInt64() => ReadSigned(long.MaxValue);

    public byte ReadByte() => (byte)ReadUnsigned(byte.MaxValue);

    public ushort ReadUInt16() => (ushort)ReadUnsigned(ushort.MaxValue);

    public uint ReadUInt32() => (uint)ReadUnsigned(uint.MaxValue);

    public ulong ReadUInt64() => ReadUnsigned(ulong.MaxValue);

    public float ReadSingle()
    {
        var text = ReadNumber(out var simple);
        return simple is { } value && (BitConverter.DoubleToUInt64Bits(value) & FloatRemainder) != HalfFloat
            ? (float)value
            : RequireFinite(float.Parse(text, NumberStyles.Float, CultureInfo.InvariantCulture));
    }

    public double ReadDouble()
    {
        var text = ReadNumber(out var simple);
        return simple ?? RequireFinite(double.Parse(text, NumberStyles.Float, CultureInfo.InvariantCulture));
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private long ReadSigned(ulong max) => PeekToken() == '-' ? ReadNegative(max) : (long)ReadDigits(max);

    private long ReadNegative(ulong max)
    {
        _position++;
        return -(long)ReadDigits(max + 1);
    }

    private ulong ReadUnsigned(ulong max)
    {
        PeekToken();
        return ReadDigits(max);
    }

    private ulong ReadDigits(ulong max)
    {
        var start = _position;
        var value = 0ul;
        var length = AddDigits(ref value);
        if (length == 0)
            throw Unexpected("Number Token");

        // 19 digits always fit; more may have overflowed.
        var fits = length <= 19 || ulong.TryParse(_json.Slice(start, length), CultureInfo.InvariantCulture, out value);
        return fits && value <= max ? value : throw Overflow(start);
    }

    private int AddDigits(ref ulong value)
    {
        var start = _position;
        for (uint digit; _position < _json.Length && (digit = _json[_position] - (uint)'0') <= 9; _position++)
            value = value * 10 + digit;

        return _position - start;
    }

    /// <summary>
    /// Reads the text of any number. For short numbers it also returns the value, which is exact because a single division rounds only
    /// once.
    /// </summary>
    private ReadOnlySpan<byte> ReadNumber(out double? simple)
    {
        PeekToken();
        var start = _position;
        var negative = TryRead('-');
        var digits = 0ul;
        var length = RequireDigits(ref digits);
        var fraction = TryRead('.') ? RequireDigits(ref digits) : 0;
        var isSimple = !TryReadExponent() && length + fraction <= 19 && digits <= LargestExactInteger;
        var value = isSimple ? digits / ExactPowersOfTen[fraction] : 0;
        simple = isSimple ? negative ? -value : value : null;
        return _json[start.._position];
    }

    private int RequireDigits(ref ulong value) => AddDigits(ref value) is > 0 and var length ? length : throw Unexpected("Number Token");

    private bool TryReadExponent()
    {
        if (!TryRead('e') && !TryRead('E'))
            return false;

        _ = TryRead('+') || TryRead('-');
        var exponent = 0ul;
        RequireDigits(ref exponent);
        return true;
    }

    private bool TryRead(char character)
    {
        if (_position >= _json.Length || _json[_position] != character)
            return false;

        _position++;
        return true;
    }

    private readonly T RequireFinite<T>(T value)
        where T : System.Numerics.IFloatingPoint<T> => T.IsFinite(value) ? value : throw Overflow(_position);

    private static JsonFormatException Overflow(int offset) => new($"number overflows its type, at offset:{offset}");
}
