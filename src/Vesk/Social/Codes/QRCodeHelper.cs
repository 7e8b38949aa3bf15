using ZXing;
using ZXing.Common;
using ZXing.QrCode.Internal;

namespace Vesk.Social;

/// <summary>Converts texts to QR codes and back.</summary>
public static class QRCodeHelper
{
    /// <summary>White squares that readers need around a code.</summary>
    const int Margin = 4;

    static readonly Dictionary<EncodeHintType, object> writing = new() { [EncodeHintType.CHARACTER_SET] = "UTF-8", [EncodeHintType.DISABLE_ECI] = true };

    public static Picture CreateQRCode(string text, int width, int height)
    {
        using var texture = new Texture(width, height, Write(text, width, height), TextureFilter.Pixels);
        return texture.ToPicture();
    }

    /// <summary>Red, green, blue and alpha of each pixel. All squares of the code are equally large, and what is left over is white.</summary>
    public static byte[] Write(string text, int width, int height)
    {
        Log.Info($"{text} / {width} / {height}");
        var code = Encoder.encode(text, ErrorCorrectionLevel.M, writing).Matrix;
        var size = Math.Min(width, height) / (code.Width + 2 * Margin);
        if (size == 0) throw new ArgumentException($"A code with {code.Width} squares a side has no room in {width} x {height} pixels.");
        var (left, top) = ((width - code.Width * size) / 2, (height - code.Height * size) / 2);
        var pixels = new byte[width * height * 4];
        Array.Fill(pixels, (byte)255);
        for (var y = 0; y < code.Height * size; y++)
        {
            for (var x = 0; x < code.Width * size; x++)
            {
                if (code[x / size, y / size] == 1) pixels.AsSpan(((top + y) * width + left + x) * 4, 3).Clear();
            }
        }
        return pixels;
    }

    /// <summary>Null if there is no code on it. Large pictures take a while, so call this on a worker thread.</summary>
    public static string? Read(Picture picture)
    {
        var (width, height) = ((int)picture.Width, (int)picture.Height);
        return Read(picture.ToPixels(width, height), width, height, new(0, 0, width, height), tryHarder: true);
    }

    internal static string? Read(byte[] pixels, int width, int height, CaptureRange range, bool tryHarder = false)
    {
        var reader = new BarcodeReaderGeneric { Options = new DecodingOptions { PossibleFormats = [BarcodeFormat.QR_CODE], TryHarder = tryHarder, TryInverted = tryHarder } };
        var source = new RGBLuminanceSource(pixels, width, height, RGBLuminanceSource.BitmapFormat.RGBA32);
        return reader.Decode(source.crop(range.Left, range.Top, range.Width, range.Height))?.Text;
    }
}
