Pod::Spec.new do |s|
  s.name = "ForeignPages"
  s.version = "1.0.0"
  s.summary = "Forgets what web pages in the app's own frame know of a customer"
  s.license = "Proprietary"
  s.author = "TiksaBank"
  s.homepage = "https://tiksabank.com"
  s.platforms = { :ios => "16.4" }
  s.swift_version = "5.9"
  s.source = { :git => "" }
  s.static_framework = true
  s.source_files = "*.swift"
  s.dependency "ExpoModulesCore"
end
